#pragma once

#include "frame/thing.h"
#include "player/core/player.h"

// Flies to where the player was a moment ago. A player whom it has stung runs about. Only a toxic cloud harms it.
struct obj_bee : Thing {
  KIND(obj_bee, Thing)
  TOUCHES(obj_player)
  enum { waits, chases, stings, leaves, trembles } state = waits;
  int hp = 8;  // toxic clouds that it takes to kill it
  bool is_free() const { return state == waits || state == chases; }  // otherwise it neither stings nor can be hit
  void be_hit_by_cloud();

  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  enum Alarms { looks };
  // The hunt
  Point last_seen_at;       // the player's place, every other frame
  int sightings = 0;        // times that it has seen the player since it was made or last hit
  Point target;             // the place to which it flies
  double chase_angle = 0;   // degrees
  int fallback_buffer = 0;  // frames until it gives up this flight
  void scr_bee_idle();      // one frame of `waits`
  void scr_bee_chase();     // one frame of `chases`
  // The sting
  Ref<obj_player> playerid;  // the player whom it has stung
  int bee_buffer = 0;        // frames that are left of `stings` or `leaves`
  void scr_bee_bee();        // one frame of `stings`
  void leave_player();
  void fly_off();  // one frame of `leaves`
  // The blow of a toxic cloud
  double hitX = 0, hitY = 0;  // where it trembles
  int inv_timer = 0;          // frames for which it still trembles
  void scr_bee_hurt();        // one frame of `trembles`
};
