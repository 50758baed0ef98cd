#pragma once
// Pizza time: its clock, what waits for it, and when a chase stands still.

#include "engine/world.h"
#include "level/globals.h"

struct obj_player;

inline constexpr double time_is_short = 56 * fill_a_second;  // the value of `global.fill` at which the music changes

// Counts down the time of the escape, and then calls the alarm clock.
struct obj_chunktimer : Instance {
  KIND(obj_chunktimer, Instance)
  obj_chunktimer() { persistent = true; visible = false; }
  void create() override;
  void step() override;
};

// Keeps something asleep until the player comes near in pizza time.
struct obj_escapespawn : Instance {
  KIND(obj_escapespawn, Instance)
  Ref<Instance> baddieID;  // what sleeps: an enemy, or whatever else
  void create() override { visible = false; }
  void step() override;
  void let_out();  // at once, wherever the player is
};
obj_escapespawn& keep_until_escape(Instance& one);  // puts it to sleep, and makes its obj_escapespawn

bool chasers_wait_for(const obj_player* player);  // true while the player cannot run away
