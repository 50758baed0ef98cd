#pragma once
// The parts of a golf hole. The ball looks for them, so that they cost no time by themselves.

#include "level/cycle/run/run.h"
#include "level/objects/toys/barrier.h"
#include "sound/events.h"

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

// A nose that sucks the ball in, and keeps it until a player strikes it away. The nose itself never moves: its `hsp`
// and `vsp` keep what is left of the ball's flight.
struct obj_magnet : Thing {
  KIND(obj_magnet, Thing)
  enum { sniffs, pulls } state = sniffs;
  int cooldown = 0;  // frames until it looks for a ball again
  Ref<obj_pizzaball> ballID;

  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
  void sniff_about();
  void pull(obj_pizzaball& ball);
};
