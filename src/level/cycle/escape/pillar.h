#pragma once
// The pillar at a level's end. Breaking it starts the escape: pizza time.

#include <vector>

#include "frame/solids.h"
#include "level/objects/blows/bullet.h"

// The floor lies 96 below its origin.
struct obj_hungrypillar : obj_solid {
  KIND(obj_hungrypillar, obj_solid)
  TOUCHES(obj_shotgunbullet)

  obj_hungrypillar();
  void room_start() override;
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void destroyed() override;
};
std::vector<Room> pillar_rooms();  // of the tower's levels, one each: the rush leads through them
void blow_up_pillar(const Instance& pillar);  // only for the eye: a blast, out of which its body flies

// The banner "EVERYBODY OUT!", until it has left the screen.
struct obj_itspizzatime : Instance {
  KIND(obj_itspizzatime, Instance)
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Starts pizza time, which has two clocks. `fill` is the time that the player has, in units of `fill_a_second`. The bar
// on the television shows it, and when it has run out, the alarm clock comes. For as many seconds as `points_clock`
// says, each second costs points.
inline constexpr int usual_points_clock = 330;
void begin_pizza_time(double fill, int points_clock = usual_points_clock);
