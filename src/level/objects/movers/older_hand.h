#pragma once

#include "player/core/player.h"

// The hand of the older rooms. It drops onto a player below it, carries him to its drop spot, and lets him fall there.
struct obj_grabbiehandOLD : Thing {
  KIND(obj_grabbiehandOLD, Thing)
  FIELDS(dropspotx, dropspoty)
  TOUCHES(obj_player)
  double dropspotx = 0, dropspoty = 0;
  enum Phase {
    waits,
    thumbingup,  // greets a player who has slapped it; set by the slap (attic/player/older_slap.cpp)
    falls,
    grabbing,    // carries a player
    released     // flies home
  } phase = waits;
  Ref<obj_player> player;
  int delay = 5;    // frames until it drops onto a player below it
  double pace = 0;  // at which it carries the player, in pixels a frame

  obj_grabbiehandOLD();
  void step() override;
  void touch(obj_player& caught);
  std::string complaint() const override { return has_drop_spot() ? "" : "has no drop spot"; }
  void animation_end() override;

 private:
  Point caught_at_;  // where it caught the player
  bool has_drop_spot() const { return dropspotx != 0 || dropspoty != 0; }
  void wait_for_player();
  void drop();
  void carry();
  void fly_home();
  bool is_within(int pixels, double of_x, double of_y) const;
  void choose_pace();
  void let_player_fall();
  void move_towards(double to_x, double to_y, double speed);
};
