#pragma once
// What all finds have in common: the player's touch, the points, and the pose in which he is held.

#include "player/core/player.h"

// A thing that a player picks up by touching it. He searches for all of them at once, so that each costs no time while
// it waits.
struct Pickup : Instance {
  KIND(Pickup, Instance)
  TOUCHED_BY(obj_player)
  Pickup() {
    frame_speed = 0.35;
    depth = 11;
  }
  void room_start() override;  // removes it if this run has used it up
  void touch(obj_player& player);

 protected:
  virtual void touched_by(obj_player&) {}  // every frame in which a player who `takes_things` touches it
};

bool takes_things(const obj_player& player);  // not parked, lost or inside a portal
void set_free(obj_player& player);            // ends a pose: the player is on his feet, or on his rat

// Pays points. They count at once, rise as a number, and fly to the score as `icon`, if there is one.
void pay_points(double x, double y, int points, Sprite icon = {});
// The same for a bonus, which flies to the score as rows of toppings, centred over the place.
void pay_in_toppings(double x, double y, int points, int rows, int columns);
// Adds time to the combo's clock, up to `full_combotime`. The default is what a small find adds.
void feed_combo(double time = 10);
void cheer_small_find(double x, double y);  // feeds the combo, and tinkles
