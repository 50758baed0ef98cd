#pragma once
// Clothes: whom `draw` recolours through which column, and what pattern lies on the cloth.
//
//   draw::sprite(sprite, frame, x, y, {.effect = clothes_of(player)});

#include <string_view>

#include "engine/draw.h"
#include "frame/thing.h"

struct afterimage_record;

// A player or an enemy. Each kind says what it looks like; `global.leader` is the one that is played.
struct Wearer : Thing {
  KIND(Wearer, Thing)
  Sprite spr_palette;

  virtual draw::Effect worn() const { return {}; }                      // its clothes at this moment
  virtual Sprite likeness(Sprite pose) const { return pose; }           // what is drawn in place of a pose
  virtual Sprite own_version(Sprite picture) const { return picture; }  // of a picture that shows the chef
  virtual Sprite rejoice() const { return {}; }                         // is heard, and gives its face on television
  virtual void age_copy(afterimage_record& /*copy*/) const {}           // every frame, for each copy that a run left
};

// The pattern by its name in the save; "none" and unknown names have none.
Sprite scr_get_texture_palette(std::string_view name);

// A column beyond the sheet is drawn as column 1. The pattern moves by itself.
draw::Effect clothes(Sprite palette, int column, Sprite pattern = {});

// What a player or an enemy wears at this moment. Plain for everybody else.
draw::Effect clothes_of(const Instance& wearer);

Sprite chefs_palette();  // of whoever is played, where he is on foot

// The picture of whoever is played, where he has one of his own: its name ends with an "N" for the prankster, with an
// "R" for the rider.
Sprite in_his_looks(Sprite picture);
