#pragma once
// Clothes: how a figure is recoloured by a column of its palette, and which pattern lies on the cloth.
//
//   draw::sprite(sprite, frame, x, y, {.effect = clothes_of(player)});

#include <string_view>

#include "engine/draw.h"
#include "frame/thing.h"

struct afterimage_record;

// A player or an enemy. Each kind says what it looks like. `global.leader` is the player who is played.
struct Wearer : Thing {
  KIND(Wearer, Thing)
  Sprite spr_palette;

  virtual draw::Effect worn() const { return {}; }                      // its clothes at this moment
  virtual Sprite likeness(Sprite pose) const { return pose; }           // what is drawn in place of a pose
  virtual Sprite own_version(Sprite picture) const { return picture; }  // its version of a picture of the chef

  // Called when the television shows something that was found. Cheers, and returns the face for the television.
  virtual Sprite rejoice() const { return {}; }
  // Called in each frame for each of its mach copies.
  virtual void age_copy(afterimage_record& /*copy*/) const {}
};

// The pattern of this name in the save; none for "none" and unknown names.
Sprite scr_get_texture_palette(std::string_view name);

// A column that the palette does not have is drawn as the standard clothes. The pattern moves by itself.
draw::Effect clothes(Sprite palette, int column, Sprite pattern = {});

// What a player or an enemy wears at this moment. Plain for everybody else.
draw::Effect clothes_of(const Instance& wearer);

Sprite chefs_palette();  // that of the chef or the prankster, whoever is played; never the rider's

// The version of a picture for the character who is played. Its name ends with "N" for the prankster and with "R" for
// the rider. Without such a version, the picture itself.
Sprite in_his_looks(Sprite picture);
