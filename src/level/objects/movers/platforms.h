#pragma once
// Platforms that move, fall or crumble.

#include "frame/solids.h"

// Markers at which moving platforms turn round.
struct obj_moving_hstop : Instance {
  KIND(obj_moving_hstop, Instance)
  obj_moving_hstop();
};
struct obj_moving_vstop : Instance {
  KIND(obj_moving_vstop, Instance)
  obj_moving_vstop();
};

// Glides to and fro between stop markers, and carries whoever stands on it. It moves before its riders do, so that they
// never lag behind.
struct obj_movingplatform : Lift {
  KIND(obj_movingplatform, Lift)
  FIELDS(hmovespeed, vmovespeed, active, escape)
  TOUCHES(obj_moving_hstop, obj_moving_vstop)
  double hmovespeed = 0, vmovespeed = -4;  // present speeds; a room file gives the top speeds, with a sign
  double h_velocity = 0;                   // top speed sideways
  bool active = true;                      // false: its first rider starts it
  bool escape = false;                     // it waits for pizza time

  obj_movingplatform();
  void room_start() override;
  void begin_step() override;
  void touch(obj_moving_hstop&) { turn(hdir, changing_hdir); }
  void touch(obj_moving_vstop&) { turn(vdir, changing_vdir); }

 private:
  // Sideways and up or down:
  int hscale = 1, vscale = -1;  // the way it moves
  int hdir = 1, vdir = -1;      // the way it should move; if that differs, it slows down and turns
  bool changing_hdir = false, changing_vdir = false;  // it has not yet left the marker that turned it
  void turn(int& direction, bool& changing);
  void take_riders();
};

// Falls some time after a player has landed on it, and comes back.
struct obj_fallingplatform : obj_platform {
  KIND(obj_fallingplatform, obj_platform)
  FIELDS(fallmax)
  int fallmax = 30;  // frames that it waits before it falls, and before it comes back; its first wait is `first_wait`
  enum Phase { waits, shakes, falls, gone } fall = waits;
  obj_fallingplatform();
  void alarm(int which) override;
  void step() override;

 private:
  static constexpr int first_wait = 30;
  int next_wait_ = first_wait;
  void wait();
};

// A scene of the castle raises it.
struct obj_knightplatform : obj_platform {
  KIND(obj_knightplatform, obj_platform)
  FIELDS(y_to)
  double y_to = 0;  // how high
  obj_knightplatform();
};

// Crumbles under whoever treads on it, and forms again once its place is free.
struct obj_destructibleplatform : obj_platform {
  KIND(obj_destructibleplatform, obj_platform)
  bool falling = false;  // it crumbles, or is gone
  int reset = 100;       // frames until it forms again

  obj_destructibleplatform();
  void crumble();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  bool place_is_free() const;
  void form_again();
};
