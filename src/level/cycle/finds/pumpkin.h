#pragma once
// The pumpkins of the autumn holiday; outside it there are none. Their middles lie 32 above the floor.

#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"

struct obj_pumpkin : Pickup {
  KIND(obj_pumpkin, Pickup)
  FIELDS(soundradius)
  double soundradius = 400;  // pixels within which the music gives way
  obj_pumpkin();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;

 private:
  std::string key_;  // in the save
};

// A found pumpkin, as it flies to the middle of the screen.
struct obj_pumpkineffect : Instance, PartOfRun {
  KIND(obj_pumpkineffect, Instance)
  enum Alarms { disappears };
  void create() override;
  void alarm(int) override { remove(*this); }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// A pumpkin that stands in the tower once that of `pumpkinroom` was found.
struct obj_pumpkinviewer : Instance {
  KIND(obj_pumpkinviewer, Instance)
  FIELDS(pumpkinroom)
  Room pumpkinroom;
  obj_pumpkinviewer();
  void room_start() override;
};
