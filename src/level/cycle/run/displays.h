#pragma once
// What the hub shows of the save.

#include "engine/room.h"
#include "frame/marks.h"
#include "presentation/hud/bubble.h"

// A stand for a level's treasure, which lies there once it was carried out.
struct obj_startgate_treasure : Instance {
  KIND(obj_startgate_treasure, Instance)
  FIELDS(level, treasureindex)
  std::string level;
  int treasureindex = 0;
  bool found = false;

  obj_startgate_treasure();
  void room_start() override;
  void draw() override;
};

// A board that tells how much is missing for a floor's boss door. A room file places it 32 above the ground.
struct obj_grannypizzasign : Speaker {
  KIND(obj_grannypizzasign, Speaker)
  Bubble bubble;

  obj_grannypizzasign();
  void room_start() override;
  void step() override;
  void draw_screen() override { bubble.draw(); }
  bool speaks() const override { return bubble.text_state != Bubble::hidden; }

 private:
  bool was_read_ = false;

  void write_board();
};
