#pragma once
// Platforms that do not stay.

#include "level/objects/solids.h"

// Crumbles under whoever treads on it, and forms again once its place is free.
struct obj_destructibleplatform : obj_platform {
  KIND(obj_destructibleplatform, obj_platform)
  bool falling = false;
  int reset = 100;  // frames until it forms again

  obj_destructibleplatform();
  void crumble();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  bool place_is_free() const;
};
