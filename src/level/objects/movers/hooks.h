#pragma once
// Hooks. The player catches one with up, like a ladder. It then carries him until it nears a wall, and is back at its
// place 51 frames later.

#include "level/objects/movers/ladders.h"
#include "sound/held.h"

// A hook that rises.
struct obj_hookup : obj_ladder {
  KIND(obj_hookup, obj_ladder)
  TOUCHES(obj_player)
  obj_hookup();
  void touch(obj_player& player);
  void step() override;
  void clean_up() override;
  void draw() override;

 protected:
  bool may_climb(const obj_player& player) const override;

 private:
  enum {
    waits,     // at its place
    hooked,    // a player has caught it, and it travels
    blinking,  // a wall is near, and it slows down
    is_gone,   // until it is back at its place
  } state = waits;
  double movespeed = 10;  // pixels a frame
  int appear = -1;        // counts the frames down while it is gone; at -1 it is back
  Ref<obj_player> rider;
  HeldSound snd{"event:/sfx/misc/mrstickhat"};
  virtual Point heading() const { return {0, -1}; }  // the direction in which it travels
  double middle() const { return x + 16 * scale_x; }
  bool has_wall_within(int pixels) const;  // ahead
  void travel();
  void carry();
  void drop_rider();
  void vanish();
  void come_back();
};

// A hook that slides sideways, the way it faces.
struct obj_ladderhorizontal : obj_hookup {
  KIND(obj_ladderhorizontal, obj_hookup)
  obj_ladderhorizontal();

 private:
  Point heading() const override { return {scale_x < 0 ? -1.0 : 1.0, 0}; }
};
