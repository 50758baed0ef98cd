#pragma once
// The jump key over the head of a player in a bear trap. It goes as soon as he does anything else.

#include "engine/world.h"

struct obj_player;

struct obj_press : Instance {
  KIND(obj_press, Instance)
  Ref<obj_player> held;
  void create() override;
  void alarm(int) override { visible = true; }
  void end_step() override;
  void draw() override;

 private:
  int held_in_ = -1;  // that state
};

void show_way_out(obj_player& player);
