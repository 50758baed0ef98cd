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
  // A room file gives the top speeds here, with a minus for left and up. From the room's start on, these are the
  // present speeds, without a sign.
  double hmovespeed = 0, vmovespeed = -4;
  double h_velocity = 0;  // top speed sideways; that up and down is `v_velocity` of every Lift
  bool active = true;     // false: its first rider starts it
  bool escape = false;    // it waits for pizza time

  obj_movingplatform();
  void room_start() override;
  void begin_step() override;
  void touch(obj_moving_hstop&) { across_.turn(); }
  void touch(obj_moving_vstop&) { down_.turn(); }

 private:
  // The way it moves, sideways or up and down: 1 is right or down, -1 left or up.
  struct Way {
    int now, wanted;         // if they differ, the platform slows down to a stop and turns
    bool at_marker = false;  // it has not yet left the marker that turned it
    void turn();
    void ease(double& speed, double top_speed);
    bool cruises(double speed, double top_speed) const;
  };
  Way across_{1, 1}, down_{-1, -1};
  void glide();
  void take_riders();
};

// Falls some time after a player has landed on it, and comes back.
struct obj_fallingplatform : obj_platform {
  KIND(obj_fallingplatform, obj_platform)
  FIELDS(fallmax)
  int fallmax = 30;  // frames that it waits before it falls, and before it comes back; the very first wait is always 30
  enum Phase { waits, shakes, falls, gone } fall = waits;
  obj_fallingplatform();
  void alarm(int which) override;
  void step() override;

 private:
  int next_wait_ = 30;  // frames
  void wait();
};

// A platform that a scene of the castle raises.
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
  void step_aside();
  bool place_is_free() const;
  void form_again();
};
