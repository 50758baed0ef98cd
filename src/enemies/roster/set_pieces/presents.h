#pragma once
// A shell game against the clock. The prankster is in one of five boxes, and copies of him are in the others. He has to
// be hit 20 times: `global.boxhp` counts down. `global.boxlist` says who is in which box; the prankster's comes first.

#include "frame/thing.h"

struct obj_player;

struct obj_presentbox : Instance {
  KIND(obj_presentbox, Instance)
  FIELDS(box)
  int box = 1;        // which of the five
  int character = 0;  // who is in it; 0 is the prankster
  int getout = 400;   // frames until it opens
  int outtime = 200;  // frames until it shuts again

  void create() override;
  std::string complaint() const override { return box < 1 || box > 5 ? "has a box outside 1 to 5" : ""; }
  void room_start() override;
  void step() override;
  void destroyed() override;
  bool is_shut() const;

 private:
  void show(Sprite look) {
    sprite = look;
    frame = 0;
  }
  std::string name() const;  // in `global.boxlist`
  obj_player* puncher() const;
  bool is_struck() const;
  void take_hit();
  void wait();
  void open();
  void throw_bomb(const obj_player& player);
  void shuffle();
  void begin_round();
};

// The sleigh that drops the prankster in the middle of the boxes' room. In any other room it only drives by.
struct obj_santasleight2 : Instance {
  KIND(obj_santasleight2, Instance)
  FIELDS(ok)
  bool ok = false;  // has no effect, but old rooms set it
  void create() override;
  void step() override;
};

// The prankster, who starts the clock and disappears.
struct obj_santanoise : Thing {
  KIND(obj_santanoise, Thing)
  static constexpr int starts_on = 53;  // the frame of his animation in which he starts the clock
  bool dust = false;  // has landed
  void create() override;
  void step() override;
  void animation_end() override;
};

// Ice that appears in the floor once `global.boxhp` is down to 5.
struct obj_iceblockminiboss : Instance {
  KIND(obj_iceblockminiboss, Instance)
  void create() override;
  void step() override;
};
