#pragma once

#include "frame/marks.h"
#include "frame/solids.h"
#include "level/objects/blows/bullet.h"

// The pillar at a level's end. Breaking it starts the escape. The floor lies 96 below its origin.
struct obj_hungrypillar : obj_solid {
  KIND(obj_hungrypillar, obj_solid)
  TOUCHES(obj_shotgunbullet)

  obj_hungrypillar();
  void room_start() override;
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void destroyed() override;
};

// The banner "EVERYBODY OUT!", until it has left the screen.
struct obj_itspizzatime : Instance {
  KIND(obj_itspizzatime, Instance)
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// ---- Pizza time ----------------------------------------------------------------------------------

std::vector<Room> pillar_rooms();      // of the tower's levels
double escape_time(Room pillar_room);  // how long the escape lasts, as `global.fill` counts it
inline constexpr int usual_points_clock = 330;  // seconds

// Starts the escape. `fill` is the time that the player has, and `clock` the seconds for which the escape costs points.
void begin_pizza_time(double fill, int clock);
