#pragma once

#include "engine/world.h"
#include "frame/marks.h"
#include "presentation/hud/tips.h"

// The sign that time is up, which falls on the player. On a lap with a checkpoint it then asks whether to go on.
struct obj_timesup : Instance, PartOfRun {
  KIND(obj_timesup, Instance)
  obj_timesup();
  void room_start() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  int age = 0;  // frames
  double vsp = 0;
  bool landed = false;
  TipText question;  // empty until the player has fallen out of the room

  void fall();
  void land();
  void ask_to_go_on();
};
