#pragma once

#include "engine/draw.h"
#include "frame/thing.h"

struct afterimage_record;

// A player or an enemy, as the effects and the HUD know it. `global.leader` is the player who is played.
struct Wearer : Thing {
  KIND(Wearer, Thing)
  Sprite spr_palette;  // its columns are the clothes that it can wear

  virtual draw::Effect worn() const { return {}; }                      // its clothes at this moment
  virtual Sprite likeness(Sprite pose) const { return pose; }           // what is drawn in place of a pose
  virtual Sprite own_version(Sprite picture) const { return picture; }  // its version of a picture of the chef

  // Called when the television shows something that was found. Cheers, and returns the face for the television.
  virtual Sprite rejoice() const { return {}; }
  // Called in each frame for each copy that it has left behind in a run.
  virtual void age_copy(afterimage_record& /*copy*/) const {}
};
