#pragma once
// How the prankster comes to the boxes of presents.h, where the player has to hit him 20 times in 1:40 minutes.

#include "engine/fields.h"
#include "frame/thing.h"

// The sleigh that drops the prankster in the middle of a room with boxes. In any other room it only drives by.
struct obj_santasleight2 : Instance {
  KIND(obj_santasleight2, Instance)
  FIELDS(ok)
  bool ok = false;  // has no effect, but old rooms set it
  void create() override;
  void step() override;

 private:
  enum { drives_by, brings_prankster, has_brought_him } errand = drives_by;
};

// The prankster, who starts the clock and disappears.
struct obj_santanoise : Thing {
  KIND(obj_santanoise, Thing)
  static constexpr int starts_on = 53;  // the frame of his animation in which he starts the clock
  bool dust = false;  // has landed
  void create() override;
  void step() override;
  void animation_end() override;
};
