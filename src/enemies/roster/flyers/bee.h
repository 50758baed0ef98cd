#pragma once

#include "frame/thing.h"
#include "player/core/player.h"

// Flies to where the player was a moment ago. Its sting makes him run. Only a toxic cloud harms it.
struct obj_bee : Thing {
  KIND(obj_bee, Thing)
  TOUCHES(obj_player)
  enum { waits, chases, stings, trembles } state = waits;
  int hp = 8;                 // toxic clouds that it takes to kill it
  int inv_timer = 0;          // frames for which it still trembles after a hit
  double hitX = 0, hitY = 0;  // where it trembles

  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  Point last_seen_at_;        // the player's place, noted every other frame
  int unvisited_ = 0;         // noted places to which it has not flown. Only their number counts: see `scr_bee_idle`
  Point target_;              // the place to which it flies
  double chase_angle_ = 0;    // degrees
  int fallback_buffer_ = 0;   // frames until it gives up this flight
  int bee_buffer_ = 0;        // frames for which it still follows the player whom it has stung, or flies off
  Ref<obj_player> playerid_;  // the player whom it has stung; null while it flies off
  void scr_bee_idle();   // a frame of `waits`
  void scr_bee_chase();  // of `chases`
  void scr_bee_bee();    // of `stings`: stays with the player, and then flies off
  void scr_bee_hurt();   // of `trembles`
  void leave_player();
  void fly_off();
  void fly(double degrees, double speed);
};
