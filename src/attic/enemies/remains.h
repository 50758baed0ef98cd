#pragma once
// What was left of enemies in earlier editions. A room may place these things.

#include "frame/thing.h"
#include "level/cycle/run/run.h"
#include "presentation/effects/effects.h"

// A piece of an enemy that stays where it lands.
struct obj_baddiegibsstick : Thing {
  KIND(obj_baddiegibsstick, Thing)
  bool rests = false;  // lies where it has landed
  void create() override;
  void step() override;
};
// Puts such pieces back whenever the player returns to their room in the same run.
struct obj_baddietombcontroller : Instance, PartOfRun {
  KIND(obj_baddietombcontroller, Instance)
  struct Tomb {
    Room room;
    double x = 0, y = 0;
  };
  std::vector<Tomb> baddietomb;
  obj_baddietombcontroller() { persistent = true; }
  void room_start() override;
};

// The dying slime as a single effect.
struct obj_slimedead : OneShot {
  KIND(obj_slimedead, OneShot)
  void create() override;
};
