#pragma once
// What the gunslinger sends for: crates, and the donkeys in them.

#include "bosses/floor/bullet_catcher.h"
#include "bosses/floor/pickleyard.h"

// A crate with a donkey in it. A mark blinks where the crate will fall.
struct obj_vigilantecrate : ArenaHazard {
  KIND(obj_vigilantecrate, ArenaHazard)
  obj_vigilantecrate();
  void create() override;
  void step() override;
  void destroyed() override;
  void draw() override;

 private:
  enum Alarms { falls = next_copy + 1 };
  static constexpr int frames_of_mark = 50;
};

// A donkey, despite the name. It hops through the yard, and bursts when it lands for the fourth time.
struct obj_vigilantecow : BulletCatcher {
  KIND(obj_vigilantecow, BulletCatcher)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  obj_vigilantecow();
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;

 private:
  static constexpr double spd = 6;  // pixels a frame
  int bounce = 4;                   // hops that are left
  void land();
};
