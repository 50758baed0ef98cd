#pragma once
// Platforms that move or fall. The one that crumbles stands in crumbling_platform.h.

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
  double hmovespeed = 0, vmovespeed = -4;  // its top speeds, pixels a frame, with a minus for left and up
  bool active = true;                      // false: its first rider starts it
  bool escape = false;                     // it waits for pizza time

  obj_movingplatform();
  void room_start() override;
  void begin_step() override;
  void touch(obj_moving_hstop&) { horizontal.turn_at_marker(); }
  void touch(obj_moving_vstop&) { vertical.turn_at_marker(); }

 private:
  // A movement sideways, or up and down. The platform has one of each.
  struct Course {
    int way = 1, wanted_way = 1;      // 1 is right or down, -1 left or up; if they differ, it slows down and turns
    double speed = 0, top_speed = 0;  // pixels a frame, without a sign
    bool at_marker = false;           // it has not yet left the marker that turned it
    void begin(double signed_speed);
    void turn_at_marker();  // once, however long it touches the marker
    void ease();            // a frame of slowing down or speeding up
    bool is_at_top_speed() const;
  };
  Course horizontal, vertical;
  void glide();
  void take_riders();
};

// A moving platform that works only with `poweredon`.
struct obj_pizzamech : obj_movingplatform {
  KIND(obj_pizzamech, obj_movingplatform)
  FIELDS(poweredon)
  bool poweredon = false;
  obj_pizzamech();
  void begin_step() override;
};

// Falls some time after a player has landed on it, and comes back.
struct obj_fallingplatform : obj_platform {
  KIND(obj_fallingplatform, obj_platform)
  FIELDS(fallmax)
  int fallmax = 30;  // frames for which it shakes, and for which it is gone; the first shaking always takes 30
  enum Phase { waits, shakes, falls, gone } fall = waits;
  enum Alarms { next_phase };
  obj_fallingplatform();
  void alarm(int which) override;
  void step() override;

 private:
  int next_pause = 30;  // frames for which it shakes or is gone the next time
  bool is_landed_on() const;
  void pause(Phase phase);
  void come_back();
};

// A platform that a scene of the castle raises.
struct obj_knightplatform : obj_platform {
  KIND(obj_knightplatform, obj_platform)
  FIELDS(y_to)
  double y_to = 0;  // the y to which it rises
  obj_knightplatform();
};
