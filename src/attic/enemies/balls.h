#pragma once
// Two balls of older golf courses, and what belongs to them. No room of the tower has one.

#include "enemies/framework/baddie.h"

// No enemy: a grab dash tees it up. It presses timer buttons, and springs, balloons and kickers launch it.
struct obj_pizzaballOLD : Thing {
  KIND(obj_pizzaballOLD, Thing)
  TOUCHES(Instance)
  double movespeed = 0, jspd = 4;
  bool thrown = false;
  bool kicked = false;  // it does not bounce, and rolls far
  Ref<obj_player> golfer;  // who stands over it, until his swing is over

  obj_pizzaballOLD();
  void room_start() override;
  void step() override;
  void touch(Instance& other);
  void end_step() override;

 private:
  void launch(int way, double speed, bool by_kick);
  void be_followed();  // by the camera
  void wait_for_stroke();
  void roll();
};

// An enemy who cannot be killed, and has to be thrown into the hole.
struct obj_pizzaballOLDOLD : obj_baddie {
  KIND(obj_pizzaballOLDOLD, obj_baddie)
  void decide() override;
};

struct obj_golflauncher : Thing {
  KIND(obj_golflauncher, Thing)
  bool use_collision = false;
  obj_golflauncher();
  void step() override;
  void animation_end() override;
};

// Drops slices on the player.
struct obj_onebyone : Instance {
  KIND(obj_onebyone, Instance)
  int count = 0;
  void create() override { alarms[0] = 10; }
  void alarm(int which) override;
};
