#pragma once

#include "frame/solids.h"

// A platform of cheese. It crumbles under a player who treads on it, and forms again once its place is free.
struct obj_destructibleplatform : obj_platform {
  KIND(obj_destructibleplatform, obj_platform)
  enum Phase { whole, crumbles, gone, forms } phase = whole;
  obj_destructibleplatform();
  void crumble();  // called by a player who treads on it
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  int reset = 0;  // frames until it may form again
  void show(Sprite look, double speed);
  void step_aside();
  bool place_is_free() const;
  void form_again();
};
