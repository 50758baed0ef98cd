#pragma once
// A shell game against the clock. The prankster is in one of five boxes, and four copies of him are in the others. He
// has to be hit 20 times: `global.boxhp` counts down.
//
// Each round `global.boxlist` is shuffled. It holds the names of the boxes, "box1" to "box5": the prankster is in the
// first of them, his first copy in the second, and so on.

#include "engine/fields.h"
#include "frame/thing.h"

struct obj_player;

struct obj_presentbox : Instance {
  KIND(obj_presentbox, Instance)
  FIELDS(box)
  static constexpr int boxes = 5;
  int box = 1;        // its number, from 1 on
  int character = 0;  // the number of the figure in it: 0 is the prankster, 1 to 4 are his copies
  int getout = 400;   // while it is shut: frames until it opens
  int outtime = 200;  // while it is open: frames until it shuts

  void create() override;
  std::string complaint() const override { return box < 1 || box > boxes ? "has a box outside 1 to 5" : ""; }
  void room_start() override;
  void step() override;
  void destroyed() override;
  bool is_shut() const;

 private:
  void show(Sprite look) {
    sprite = look;
    frame = 0;
  }
  obj_player* puncher() const;
  bool is_struck_by_thing() const;
  void take_hit(obj_player* puncher);
  void wait();
  void open();
  void throw_bomb(const obj_player& player);
  void shuffle();
  void begin_round(int pace);
};

// Ice that appears in the floor once `global.boxhp` is down to 5.
struct obj_iceblockminiboss : Instance {
  KIND(obj_iceblockminiboss, Instance)
  void create() override;
  void step() override;
};
