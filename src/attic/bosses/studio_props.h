#pragma once
// Things of the painter's old studio. Today's painter uses none of them, but a room may place them.

#include "frame/thing.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/passages/hallways.h"

// Drops a bomb every 500 frames once today's painter has 6 points of health or fewer.
struct obj_pepperbombspawner : Instance {
  KIND(obj_pepperbombspawner, Instance)
  void room_start() override { alarms[next_bomb].stop(); }
  void step() override;
  void alarm(int which) override;

 private:
  enum Alarms { next_bomb };
};
// Hangs in the air for 50 frames, and then falls and rolls.
struct obj_dizirozadbomb : Thing {
  KIND(obj_dizirozadbomb, Thing)
  TOUCHES(obj_player, obj_hallway)
  enum Alarms { falls };
  bool hangs = true;
  void create() override;
  void alarm(int) override { hangs = false; }
  void room_start() override { remove(*this); }
  void step() override;
  void touch(obj_player&);
  void touch(obj_hallway&) { remove(*this); }
};
// A block that throws its own debris.
struct obj_dizirozaddestroyable : obj_destructibles {
  KIND(obj_dizirozaddestroyable, obj_destructibles)
  obj_dizirozaddestroyable();
  void shatter() override;
};
// Sparks ahead of today's painter while he charges.
struct obj_dizirozadcharge : Instance {
  KIND(obj_dizirozadcharge, Instance)
  void create() override;
  void step() override;
};
// A shock that runs along the floor, and ends where the floor does.
struct obj_crushershockwave : Thing {
  KIND(obj_crushershockwave, Thing)
  double movespeed = 3;
  void create() override;
  void step() override;
};
// A statue. It only falls to the floor and stands there.
struct obj_pepper_marblestatue : Thing {
  KIND(obj_pepper_marblestatue, Thing)
  obj_pepper_marblestatue();
  void step() override { scr_collide(); }
};
