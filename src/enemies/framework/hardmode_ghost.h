#pragma once

#include "engine/world.h"

struct obj_player;

// The ghost of the hard mode. It floats above the player and drops stunned enemies.
struct obj_hardmode_ghost : Instance {
  KIND(obj_hardmode_ghost, Instance)
  void create() override;
  void step() override;
  void draw() override;

 private:
  int random_buffer = 0;  // frames until it drops the next enemy
  double fake_y = 0;      // where it is drawn: follows `y` slowly
  bool has_free_way_to(const obj_player& player) const;
  void drop_enemy();
};
