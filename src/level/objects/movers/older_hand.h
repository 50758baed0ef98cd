#pragma once

#include <string>

#include "player/core/player.h"

// The hand of the older rooms. It drops onto a player below it, carries him to its drop spot, and lets him fall there.
struct obj_grabbiehandOLD : Thing {
  KIND(obj_grabbiehandOLD, Thing)
  FIELDS(dropspotx, dropspoty)
  TOUCHES(obj_player)
  double dropspotx = 0, dropspoty = 0;
  // `thumbingup` greets a player who has slapped it, `grabbing` carries one, and `released` flies home.
  enum Phase { waits, thumbingup, falls, grabbing, released } phase = waits;

  obj_grabbiehandOLD();
  void greet(double way);  // shows its thumb, turned this way, if it is not busy
  void step() override;
  void touch(obj_player& caught);
  std::string complaint() const override { return has_drop_spot() ? "" : "has no drop spot"; }
  void animation_end() override;

 private:
  static constexpr int patience = 5;
  int delay = patience;    // frames until it drops onto a player below it
  Ref<obj_player> player;  // the one that it carries
  Point caught_at;         // where it caught him
  double pace = 0;         // at which it carries him, in pixels a frame
  Point drop_spot() const { return {dropspotx, dropspoty}; }
  bool has_drop_spot() const { return dropspotx != 0 || dropspoty != 0; }
  void wait_for_player();
  void drop();
  void carry();
  void fly_home();
  bool is_within(int pixels, Point of) const;
  void choose_pace();
  void let_player_fall();
  void move_towards(Point place, double speed);
};
