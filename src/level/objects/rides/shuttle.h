#pragma once
// The space shuttle. It takes off, flies through space, and crashes in the next room (shuttle_crash.h).

#include "level/objects/rides/ride.h"

struct ScreenFit;

// The place of the crash. The player faces the way of its `scale_x` afterwards.
struct obj_spaceshuttlestop : Instance {
  KIND(obj_spaceshuttlestop, Instance)
  FIELDS(ground)
  Sprite ground;  // the pieces of ground that the crash throws up; unset: none
};

// The shuttle that waits for the player, shakes, and takes off with him.
struct obj_spaceshuttle : Ride {
  KIND(obj_spaceshuttle, Ride)
  TOUCHES(obj_player)
  obj_spaceshuttle();
  const Kind& stop() const override { return obj_spaceshuttlestop::kind; }
  std::string letter() const override { return "ROCKET"; }
  void create() override { arrowID = scr_create_uparrowhitbox(*this); }
  void touch(obj_player& player);
  void step() override;

 private:
  enum { waits, shakes, rises } state = waits;
  int hitLag = 0;        // frames until it takes off
  double movespeed = 0;  // upwards, pixels a frame
  Ref<obj_uparrowhitbox> arrowID;
  void tremble();
  void rise();
};

// The flight through space, between the two rooms.
struct obj_spaceshuttlecutscene : RidePicture {
  KIND(obj_spaceshuttlecutscene, RidePicture)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  int frames_left = 105;      // until the room changes
  bool has_arrived = false;   // the room changes now
  double bg_x = 0, bg_y = 0;  // pixels by which the sky has moved on
  Point jolt;                 // pixels by which the shuttle shakes in this frame
  void arrive();
  void fly();
  void pulse();
  void draw_space(const ScreenFit& fit) const;
  void draw_shuttle(const ScreenFit& fit) const;
};
