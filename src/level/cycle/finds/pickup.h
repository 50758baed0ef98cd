#pragma once
// What all finds have in common: the player's touch, the points, and the pose in which he is held.

#include "player/core/player.h"

// Waits for a player to touch it. He asks the grid once for all of them, so they rest for nothing.
struct Pickup : Instance {
  KIND(Pickup, Instance)
  TOUCHED_BY(obj_player)
  Pickup() { frame_speed = 0.35, depth = 11; }
  void room_start() override;  // gone if this run has used it up
  void touch(obj_player& player);

 protected:
  virtual void touched_by(obj_player&) {}  // in every frame of a touch by one who plays
};

bool takes_things(const obj_player& player);  // not parked, lost or inside a portal
void let_go(obj_player& player);              // of a pose: on his feet, or on his rat

// Points: they count at once, rise as a number, and fly to the score as `icon`.
void pay_points(double x, double y, int points, Sprite icon);
void feed_combo(double time);  // a full timer is 60
