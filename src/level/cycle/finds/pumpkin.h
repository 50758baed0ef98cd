#pragma once
// The pumpkins of Halloween: hidden in levels, and shown in the tower once they are found.

#include <string>

#include "frame/marks.h"
#include "level/cycle/finds/pickup.h"
#include "sound/held.h"

inline constexpr int pumpkins_of_game = 30;

// A pumpkin in a level, with its middle 32 above the floor. Outside the holiday it is missing.
struct obj_pumpkin : Pickup {
  KIND(obj_pumpkin, Pickup)
  FIELDS(soundradius)
  double soundradius = 400;  // pixels within which the player hears the music softer
  obj_pumpkin();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;

 private:
  std::string key;  // in the save
};

// A found pumpkin, as it flies up the screen and fades.
struct obj_pumpkineffect : Instance, PartOfRun {
  KIND(obj_pumpkineffect, Instance)
  enum Alarms { disappears };
  HeldSound snd{"event:/sfx/misc/halloweenpumpkin"};
  void create() override;
  void alarm(int) override { remove(*this); }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Stands in the tower once the player has found the pumpkin of `pumpkinroom`.
struct obj_pumpkinviewer : Instance {
  KIND(obj_pumpkinviewer, Instance)
  FIELDS(pumpkinroom)
  Room pumpkinroom;
  obj_pumpkinviewer();
  void room_start() override;
};
