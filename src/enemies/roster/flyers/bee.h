#pragma once

#include "frame/thing.h"
#include "player/core/player.h"

// Flies to where the player was a moment ago. Its sting makes him run. Only a toxic cloud harms it.
struct obj_bee : Thing {
  KIND(obj_bee, Thing)
  TOUCHES(obj_player)
  enum { waits, chases, stings, trembles } state = waits;
  int hp = 8, inv_timer = 0;  // lives, and frames for which it trembles after a hit
  double hitX = 0, hitY = 0;  // where it trembles

  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  Point crumb_, target_;  // the place of the player that was noted last, and the one that the bee flies to
  int crumbs_ = 0;        // noted places to which it has not flown
  double chase_angle_ = 0;
  int fallback_buffer_ = 0, bee_buffer_ = 0;  // frames left of this flight, and of this part of the sting
  Ref<obj_player> playerid_;                  // the player who was stung; null while the bee flies away
  void scr_bee_idle();
  void scr_bee_chase();
  void scr_bee_bee();
  void scr_bee_hurt();
  void fly(double degrees, double speed);
};
