#pragma once
// The parts of a golf hole. The ball finds those that it touches. Only the magnet looks for the ball.

#include "level/cycle/run/random_runs.h"
#include "level/objects/toys/barrier.h"
#include "sound/held.h"

struct obj_pizzaball;

struct obj_ballgoal : Instance {
  KIND(obj_ballgoal, Instance)
  obj_ballgoal();
};
struct obj_goalsign : Instance {
  KIND(obj_goalsign, Instance)
  obj_goalsign();
};

// Pays when the ball goes through it sideways.
struct obj_golfhoop : Instance {
  KIND(obj_golfhoop, Instance)
  obj_golfhoop();
  void room_start() override;
  void destroyed() override;
  void draw() override;
};

// A block that only the ball breaks.
struct obj_destroyablegolf : Barrier {
  KIND(obj_destroyablegolf, Barrier)
  void create() override;
  void give_way() override;
  void draw() override { draw_self(); }
};

// Opens when the ball is holed, however badly.
struct obj_pizzaballblock : Barrier, SideGame {
  KIND(obj_pizzaballblock, Barrier)
  obj_pizzaballblock();
  void give_way() override;
};

// A nose that sucks the ball in, and keeps it until a player strikes it away.
struct obj_magnet : Instance {
  KIND(obj_magnet, Instance)
  int cooldown = 0;  // frames until it looks for a ball again

  obj_magnet();
  void step() override;

 private:
  enum { sniffs, pulls } state = sniffs;
  Ref<obj_pizzaball> ballID;  // the ball that it pulls
  double hsp = 0, vsp = 0;    // what is left of the ball's own flight, in pixels a frame
  HeldSound sucking{"event:/sfx/misc/sniff"};
  void sniff_about();
  void take_hold_of(obj_pizzaball& ball);
  void pull(obj_pizzaball& ball);
};
