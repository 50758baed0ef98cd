#pragma once
// What the chef can wear. An outfit that was won is there in all three save files: the options file has it, under its
// name in "Palettes". Which one he wears is a matter of each save file.

#include <span>

#include "engine/files.h"
#include "engine/sprite.h"

struct Outfit {
  static constexpr int patterned = 12;
  const char* name;
  int column = patterned;  // of the wearer's palette
  Sprite pattern() const;
  bool owned() const;
};

std::span<const Outfit> all_outfits();                // in the dresser's order
const Outfit& outfit_of(int column, Sprite pattern);  // "classic" for what is none
const Outfit& outfit_of(const Ini& game);

void add_outfit_achievements();
