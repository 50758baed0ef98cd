#pragma once
// What shows the player in the tower how far he has come.

#include <string>

#include "engine/fields.h"
#include "frame/marks.h"
#include "presentation/hud/bubble.h"

// A stand for a level's treasure, which lies there once it was carried out.
struct obj_startgate_treasure : Instance {
  KIND(obj_startgate_treasure, Instance)
  FIELDS(level, treasureindex)
  std::string level;      // its key in the save
  int treasureindex = 0;  // the frame that shows its treasure

  obj_startgate_treasure();
  void room_start() override;
  void draw() override;

 private:
  bool found = false;
};

// A board that tells how much is missing for a floor's boss door. A room file places it 32 pixels above the ground.
struct obj_grannypizzasign : Speaker {
  KIND(obj_grannypizzasign, Speaker)
  Bubble bubble;

  obj_grannypizzasign();
  void room_start() override;
  void step() override;
  void draw_screen() override { bubble.draw(); }
  bool speaks() const override { return bubble.text_state != Bubble::hidden; }

 private:
  bool was_read = false;  // the player stood before it in the last frame

  void write_board();
};
