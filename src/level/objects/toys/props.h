#pragma once
// Decorations, each with one simple behaviour. None of them hurts or pays.

#include "level/objects/movers/platforms.h"
#include "player/core/player.h"

// Knits, and panics in pizza time.
struct obj_grandma : Instance {
  KIND(obj_grandma, Instance)
  obj_grandma();
  void step() override;
};

// Flies round its place, and holds still for a taunt.
struct obj_beedeco : Instance {
  KIND(obj_beedeco, Instance)
  void create() override;
  void step() override;

 private:
  struct Swing {
    double reach;   // pixels to either side
    double period;  // seconds
    double offset;  // periods
  };
  Swing across_{}, down_{};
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
  int around_ = 0;  // its place on a small circle, in degrees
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

// A moving platform that works only with `poweredon`.
struct obj_pizzamech : obj_movingplatform {
  KIND(obj_pizzamech, obj_movingplatform)
  FIELDS(poweredon)
  bool poweredon = false;
  obj_pizzamech();
  void room_start() override;
  void begin_step() override;
};

// A boat of cheese. It falls, and lies where it lands.
struct obj_cheeseboat : Thing {
  KIND(obj_cheeseboat, Thing)
  obj_cheeseboat();
  void step() override { scr_collide(); }
};

// Crosses the sky once a run.
struct obj_cheesedragonshadow : Instance {
  KIND(obj_cheesedragonshadow, Instance)
  obj_cheesedragonshadow();
  void room_start() override;
  void step() override;
};

// A mascot. It disappears when the player comes near, or when he takes too long to find it.
struct obj_KLV : Instance {
  KIND(obj_KLV, Instance)
  FIELDS(timer)
  int timer = 0;  // it leaves when the level's clock has passed this minute
  obj_KLV();
  void room_start() override;
  void step() override;
};
