#pragma once
// Platforms that do not stay.

#include "frame/solids.h"

// Where moving platforms turn round.
struct obj_moving_hstop : Instance {
  KIND(obj_moving_hstop, Instance)
  obj_moving_hstop();
};
struct obj_moving_vstop : Instance {
  KIND(obj_moving_vstop, Instance)
  obj_moving_vstop();
};

// Glides to and fro between stop markers, and takes along who stands on it: before he moves himself, so
// that he never lags behind.
struct obj_movingplatform : Lift {
  KIND(obj_movingplatform, Lift)
  FIELDS(hmovespeed, vmovespeed, active, escape)
  TOUCHES(obj_moving_hstop, obj_moving_vstop)
  double hmovespeed = 0, vmovespeed = -4;  // in a room file: its speeds, with their directions
  double h_velocity = 0;                   // how fast it cruises sideways
  bool active = true;                      // else the first rider starts it
  bool escape = false;                     // it waits for pizza time

  obj_movingplatform();
  void room_start() override;
  void begin_step() override;
  void touch(obj_moving_hstop&) { turn(hdir, changing_hdir); }
  void touch(obj_moving_vstop&) { turn(vdir, changing_vdir); }

 private:
  int hscale = 1, vscale = -1;  // the way it goes
  int hdir = 1, vdir = -1;      // the way it is to go: it slows down, and turns
  bool changing_hdir = false, changing_vdir = false;  // it has not left the marker yet that turned it
  void turn(int& way, bool& changing);
  void take_riders();
};

// Falls some time after somebody has trodden on it, and comes back.
struct obj_fallingplatform : obj_platform {
  KIND(obj_fallingplatform, obj_platform)
  FIELDS(fallmax)
  int fallmax = 30;  // frames that it waits, but for the very first time
  enum Phase { waits, shakes, falls, gone } fall = waits;
  obj_fallingplatform();
  void alarm(int which) override;
  void step() override;

 private:
  int next_wait_ = 30;
  void wait();
};

// A scene of the castle raises it.
struct obj_knightplatform : obj_platform {
  KIND(obj_knightplatform, obj_platform)
  FIELDS(y_to)
  double y_to = 0;
  obj_knightplatform();
};

// Crumbles under whoever treads on it, and forms again once its place is free.
struct obj_destructibleplatform : obj_platform {
  KIND(obj_destructibleplatform, obj_platform)
  bool falling = false;
  int reset = 100;  // frames until it forms again

  obj_destructibleplatform();
  void crumble();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  bool place_is_free() const;
};
