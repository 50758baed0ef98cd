#pragma once
// What dresses a room and does one simple thing. None of it hurts or pays.

#include "level/objects/movers/platforms.h"
#include "player/core/player.h"

// Knits until pizza time.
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
    double reach, period, offset;
  };
  Swing across_{}, down_{};
  double timer = 0;  // milliseconds
};

// The breakdance's music, as long as it lasts.
struct obj_beatbox : Thing {
  KIND(obj_beatbox, Thing)
  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
};

struct obj_olivebubbledeco : Instance {
  KIND(obj_olivebubbledeco, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player&);

 private:
  int around_ = 0;  // its place, in degrees
};

// Walks up and down on its hind legs, and forgets why.
struct obj_ratprop : Thing {
  KIND(obj_ratprop, Thing)
  enum { walks, stops } state = walks;
  obj_ratprop();
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// A moving platform, once somebody has plugged it in.
struct obj_pizzamech : obj_movingplatform {
  KIND(obj_pizzamech, obj_movingplatform)
  FIELDS(poweredon)
  bool poweredon = false;
  obj_pizzamech();
  void room_start() override;
  void begin_step() override;
};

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

// A mascot whom nobody has ever seen from near by.
struct obj_KLV : Instance {
  KIND(obj_KLV, Instance)
  FIELDS(timer)
  int timer = 0;  // the last minute of the level's clock in which it is there
  obj_KLV();
  void room_start() override;
  void step() override;
};
