#pragma once
// Decorations, each with one simple behaviour. None of them hurts or pays.

#include "engine/fields.h"
#include "frame/utilities.h"
#include "player/core/player.h"

// An old woman who knits, and panics in pizza time.
struct obj_grandma : Instance {
  KIND(obj_grandma, Instance)
  obj_grandma();
  void step() override;
};

// A bee that flies around its place, and holds still while the player taunts.
struct obj_beedeco : Instance {
  KIND(obj_beedeco, Instance)
  void create() override;
  void step() override;

 private:
  Sway across{}, down{};
  double timer = 0;  // its own clock, milliseconds
};

// A floating bubble with an olive in it. It bursts when the player touches it.
struct obj_olivebubbledeco : Instance {
  KIND(obj_olivebubbledeco, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player&);

 private:
  int degrees = 0;  // its place on a small circle
};

// A rat that walks up and down on its hind legs, with breaks.
struct obj_ratprop : Thing {
  KIND(obj_ratprop, Thing)
  enum { walks, stops } state = walks;
  enum Alarms { changes_state };
  obj_ratprop();
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// A boat of cheese. It falls, and lies where it lands.
struct obj_cheeseboat : Thing {
  KIND(obj_cheeseboat, Thing)
  obj_cheeseboat();
  void step() override { scr_collide(); }
};

// The shadow of a dragon, which crosses the sky once a run.
struct obj_cheesedragonshadow : Instance {
  KIND(obj_cheesedragonshadow, Instance)
  obj_cheesedragonshadow();
  void room_start() override;
  void step() override;
};

// A mascot that disappears when the player comes near, or takes too long to find it.
struct obj_KLV : Instance {
  KIND(obj_KLV, Instance)
  FIELDS(timer)
  int timer = 0;  // the minute of the level's clock after which it is gone
  obj_KLV();
  void room_start() override;
  void step() override;
};
