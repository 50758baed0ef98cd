#pragma once
// Hands that take hold of the player and put him down somewhere else.

#include "player/core/player.h"

// Carries a player who touches it straight up to the ceiling, lets him run on as before, and floats home.
struct obj_grabbiehand : Thing {
  KIND(obj_grabbiehand, Thing)
  FIELDS(reverse)
  static void add_touches(Kind& kind);
  enum { at_home, carries, floats_home } state = at_home;
  Ref<Thing> playerid;         // a player, or a goblin's bomb
  bool reverse = false;        // carries down to the floor instead
  bool fake = false;           // it came out of a false spring, and works only once

  obj_grabbiehand();
  void touch(obj_player& player);
  void touch(obj_pizzagoblinbomb& bomb);
  void take(obj_player& player);
  void step() override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  SoundEvent snd;
  double stored_frame_ = 0;
  void carry();
  void let_go();
  void float_home();
};

// A false spring: a hand comes out of it when a player touches it.
struct obj_fakesuperspring : Thing {
  KIND(obj_fakesuperspring, Thing)
  TOUCHES(obj_player)
  obj_fakesuperspring();
  void step() override;
  void touch(obj_player& player);
};

// The hand of the older rooms. It drops onto a player below it, carries him to its drop spot, and lets him fall there.
struct obj_grabbiehandOLD : Thing {
  KIND(obj_grabbiehandOLD, Thing)
  FIELDS(dropspotx, dropspoty)
  TOUCHES(obj_player)
  double dropspotx = 0, dropspoty = 0;
  enum Phase { waits, thumbingup, falls, grabbing, released } phase = waits;  // only the attic sets `thumbingup`
  Ref<obj_player> player;
  int delay = 5;     // frames until it drops onto a player below it
  double accel = 0;  // the speed at which it carries the player, in pixels a frame

  obj_grabbiehandOLD();
  void step() override;
  void touch(obj_player& caught);
  std::string complaint() const override { return dropspotx == 0 && dropspoty == 0 ? "has no drop spot" : ""; }
  void animation_end() override;

 private:
  Point caught_at_;
  void drop_onto_player();
  void carry();
  void move_towards(double to_x, double to_y, double speed);
};
