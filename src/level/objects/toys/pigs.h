#pragma once

#include "player/core/player.h"

// A pig that strolls, panics in pizza time, and poses when the player taunts.
struct obj_pigcitizen : Thing {
  KIND(obj_pigcitizen, Thing)
  FIELDS(male)
  bool male = true;

  obj_pigcitizen();
  void create() override { randombuffer = chance.whole(80, 120); }
  void step() override;
  void draw() override;

 private:
  enum { strolls, poses } state = strolls;
  double movespeed = 0;  // pixels a frame
  int randombuffer = 0;  // frames until it chooses its way anew
  void stroll();
  void choose_way();
  void pose(const obj_player& player);
};
