#pragma once

#include "level/objects/movers/meat.h"

struct obj_arcprojectile;

// A haystack that can be set on fire and pushed. Fire spreads to its neighbours. Once burnt, it burns at every visit.
// Like a meat block it falls, rides belts, and carries what stands on it. Its picture tells whether it burns, so that a
// room can place one that is on fire already.
struct obj_haystack : obj_meatblock {
  KIND(obj_haystack, obj_meatblock)
  FIELDS(firetimeinf)
  enum { rests, slides } state = rests;
  bool firetimeinf = false;  // it never goes out

  obj_haystack();
  void room_start() override;
  bool brakes() const override { return state == rests; }
  void step() override;
  bool ignite();            // false: it is on fire already
  void be_pushed(int way);  // starts a slide of two cells, to the right (1) or to the left (-1)

 private:
  static constexpr int burning_time = 200;
  int firetimer = burning_time;  // frames until it goes out
  double x_to = 0, dir = 1;      // end and direction of its slide
  bool meets_fire() const;
  void burn();
  void spread_fire();
  void burn_enemy_above();
  void burn_down();
  void burn_player_above();
  void slide();
};

// Holds a haystack, which comes down when an axe cuts the rope. `remove` drops none.
struct obj_haystackrope : Instance {
  KIND(obj_haystackrope, Instance)
  static void add_touches(Kind& kind);  // in haystack.cpp, which knows what an obj_arcprojectile is
  obj_haystackrope();
  void touch(obj_arcprojectile&) { destroy(*this); }
  void destroyed() override;
};
