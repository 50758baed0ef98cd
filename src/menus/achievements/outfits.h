#pragma once
// The clothes of the chef. An outfit that was won can be worn in all three save files, because the options file keeps
// its name in "Palettes". Each save file keeps which outfit is worn.

#include <span>
#include <string_view>

#include "engine/files.h"
#include "engine/sprite.h"
#include "presentation/palette.h"

struct Outfit {
  const char* name;
  int column = patterned_clothes;  // column of the wearer's palette
  Sprite pattern() const;
  bool owned() const;
};

std::span<const Outfit> all_outfits();                // in the dresser's order
const Outfit& next_owned(const Outfit& worn);         // in the same order; after the last comes the first
const Outfit& outfit_named(std::string_view name);    // throws a std::logic_error if there is none
const Outfit& outfit_of(int column, Sprite pattern);  // "classic" if there is none like it
const Outfit& outfit_of(const Ini& game);             // the one that is worn in this save

void add_outfit_achievements();  // outfit_rules.cpp
