#pragma once

#include "frame/solids.h"
#include "level/objects/movers/conveyors.h"

struct obj_arcprojectile;

// Burns, spreads fire to its neighbours, and can be pushed. Once burnt, it burns on every visit.
struct obj_haystack : obj_meatblock {
  KIND(obj_haystack, obj_meatblock)
  FIELDS(firetimeinf)
  enum { rests, slides } state = rests;
  double x_to = 0, dir = 1;  // of its slide
  double movespeed = 6;
  int firetimer = 200;       // frames until it goes out
  bool firetimeinf = false;  // it never does

  obj_haystack();
  void room_start() override;
  bool brakes() const override { return state == rests; }
  void step() override;
  bool ignite();  // false: it is on fire already

 private:
  bool meets_fire() const;
  void burn();
  void slide();
};

// An axe cuts it, and a haystack comes down. `remove` drops none.
struct obj_haystackrope : Instance {
  KIND(obj_haystackrope, Instance)
  static void add_touches(Kind& kind);
  obj_haystackrope();
  void touch(obj_arcprojectile&) { destroy(*this); }
  void destroyed() override;
};
