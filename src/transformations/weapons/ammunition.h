#pragma once

#include "level/cycle/finds/pickup.h"

// A bullet to pick up. With it, a press of slap in the air is a shot, not a grab.
struct obj_bulletcollectible : Pickup {
  KIND(obj_bulletcollectible, Pickup)
  obj_bulletcollectible();
  void touched_by(obj_player& player) override;
};

// A bullet or, with the sprite spr_fuelHUD, a can of fuel. The player can hold three of each, but nothing uses them.
struct obj_ammocollect : Thing {
  KIND(obj_ammocollect, Thing)
  TOUCHES(obj_player)
  obj_ammocollect();
  void create() override;
  void alarm(int) override;
  void step() override { scr_collide(); }
  void touch(obj_player& player);
  void draw() override;

 private:
  enum Alarms { blinks };
  bool flash = true;  // shows white
};
