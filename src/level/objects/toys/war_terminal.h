#pragma once

#include "engine/fields.h"
#include "engine/world.h"

// A terminal that adds its time to the war's countdown when it is broken.
struct obj_nuketerminal : Instance {
  KIND(obj_nuketerminal, Instance)
  FIELDS(minutes, seconds)
  int minutes = 0, seconds = 30;

  obj_nuketerminal();
  static void add_touched_by();
  void room_start() override;
  void touch(Instance&) { destroy(*this); }
  void destroyed() override;
};
