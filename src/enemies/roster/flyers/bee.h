#pragma once

#include "frame/thing.h"
#include "player/core/player.h"

// Flies to where the player was a moment ago. A player whom it has stung runs about. Only a toxic cloud harms it.
struct obj_bee : Thing {
  KIND(obj_bee, Thing)
  TOUCHES(obj_player)
  enum { waits, chases, stings, leaves, trembles } state = waits;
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
  Point last_seen_at_;        // the player's place, every other frame
  int sightings_ = 0;         // times that it has seen the player since it was made or last hit
  Point target_;              // the place to which it flies
  double chase_angle_ = 0;    // degrees
  int fallback_buffer_ = 0;   // frames until it gives up this flight
  int frames_left_ = 0;       // of `stings` or `leaves`
  Ref<obj_player> playerid_;  // the player whom it has stung
  // One frame of each state
  void scr_bee_idle();   // `waits`
  void scr_bee_chase();  // `chases`
  void scr_bee_bee();    // `stings`
  void fly_off();        // `leaves`
  void scr_bee_hurt();   // `trembles`
  void leave_player();
  void look_for_player();
  void fly(double degrees, double speed);
};
