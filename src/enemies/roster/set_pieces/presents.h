#pragma once
// A shell game against the clock. The prankster is in one of five boxes, and has to be hit 20 times; they share
// `global.boxhp`, and `global.boxlist` says who is where.

#include "frame/thing.h"

struct obj_player;

struct obj_presentbox : Instance {
  KIND(obj_presentbox, Instance)
  FIELDS(box)
  int box = 1;        // which of the five
  int character = 0;  // who is in it: 0 is the real one
  int getout = 400;   // frames until it opens
  int outtime = 200;  // and until it shuts again

  void create() override;
  std::string complaint() const override { return box < 1 || box > 5 ? "has a box outside 1 to 5" : ""; }
  void room_start() override;
  void step() override;
  void destroyed() override;
  bool is_shut() const;

 private:
  void show(Sprite look) { sprite = look, frame = 0; }
  std::string name() const;  // in the list
  bool is_struck();
  void take_hit();
  void wait();
  void open();
  void shuffle();
};

// Drops him in the middle of the room of the boxes. In any other room the sleigh only drives by.
struct obj_santasleight2 : Instance {
  KIND(obj_santasleight2, Instance)
  FIELDS(ok)
  bool ok = false;  // old rooms set it; it leaves either way
  void create() override;
  void step() override;
};

// He starts the clock, and is off.
struct obj_santanoise : Thing {
  KIND(obj_santanoise, Thing)
  static constexpr int starts_on = 53;
  bool dust = false;  // he has landed
  void create() override;
  void step() override;
  void animation_end() override;
};

// Lies in the floor once they have 5 points left.
struct obj_iceblockminiboss : Instance {
  KIND(obj_iceblockminiboss, Instance)
  void create() override;
  void step() override;
};
