#pragma once
// Two balls of older golf courses, and the things that go with them. No room of the tower has one. Today's ball is
// `obj_pizzaball`, the one before it ends with OLD, and the first of all with OLDOLD.

#include "enemies/framework/baddie.h"

struct obj_balloon;
struct obj_golflauncher;

// A golf ball. It lies still, or waits for the stroke of a player whose grab dash has teed it up, or moves (`thrown`).
// The ball presses timer buttons. Springs, balloons and robots launch it.
struct obj_pizzaballOLD : Thing {
  KIND(obj_pizzaballOLD, Thing)
  TOUCHES(Instance)     // things of many families
  bool thrown = false;  // was struck or launched, and still moves
  bool kicked = false;  // moves by a robot's kick or a current: it rolls far, and does not bounce

  obj_pizzaballOLD();
  void room_start() override;
  void step() override;
  void touch(Instance& other);
  void end_step() override;

 private:
  double movespeed = 0;    // pixels a frame
  double next_bounce = 4;  // pixels a frame upwards, halved at each bounce
  Ref<obj_player> golfer;  // the player who stands over the ball, until his swing is over
  bool waits_for_stroke() const { return golfer && !thrown; }

  void be_teed_up(obj_player& player);
  void be_driven();  // by the golfer's stroke
  void lead_camera();
  void launch(int way, double speed);
  void send_rolling(int way, double speed);
  void be_kicked(obj_golflauncher& robot);
  void be_thrown_up(obj_balloon& balloon);
  void be_sprung_up(double from_x);
  void roll();
  void turn_at_wall();
  void bounce();
  double friction() const;  // pixels a frame that it loses each frame
  void fall_into_hole();
};

// A robot that kicks the ball when the two touch. Today's ball rolls past it.
struct obj_golflauncher : Thing {
  KIND(obj_golflauncher, Thing)
  bool use_collision = false;  // false: it stays where the map has placed it, also in the air
  obj_golflauncher();
  bool kick();  // false: its last kick goes on
  void step() override;
  void animation_end() override;
};

// The reward for a hole: drops pizza slices on the player, one after the other.
struct obj_onebyone : Instance {
  KIND(obj_onebyone, Instance)
  int count = 0;  // slices that still fall
  void create() override { alarms[drops_slice] = between_slices; }
  void alarm(int which) override;

 private:
  enum Alarms { drops_slice };
  static constexpr int between_slices = 10;  // frames
};

// An even older ball: an enemy that is struck, grabbed and thrown like any other, but dies only in the hole.
struct obj_pizzaballOLDOLD : obj_baddie {
  KIND(obj_pizzaballOLDOLD, obj_baddie)
  void decide() override;
};
