#pragma once
// Pizza time: its clock, the enemies that wait for it, and the chaser that comes when time has run out.

#include "level/cycle/run/run.h"
#include "level/globals.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

constexpr double time_is_short = 56 * fill_a_second;  // the value of `global.fill` at which the music changes

// Counts down the time of the escape, and calls the chaser.
struct obj_chunktimer : Instance {
  KIND(obj_chunktimer, Instance)
  obj_chunktimer() {
    persistent = true;
    visible = false;
  }
  void create() override;
  void step() override;
};

// Keeps an enemy, or whatever else, asleep until pizza time, and lets it out near the player.
struct obj_escapespawn : Instance {
  KIND(obj_escapespawn, Instance)
  Ref<Instance> baddieID;
  void create() override { visible = false; }
  void step() override;
  void let_out();  // at once, wherever the player is
};

bool chasers_wait_for(const obj_player* player);  // true while the player cannot run away

// The alarm clock. It flies at the player through everything. A runner outpaces it for long; a player who stands still
// is caught.
struct obj_zerodizaz : Instance, PartOfRun {
  KIND(obj_zerodizaz, Instance)
  TOUCHES(obj_parryhitbox, obj_player1)
  double speed = 0;        // pixels a frame towards the player; below 0 after a parry that only knocks it back
  bool parryable = false;  // it has fully appeared, and now moves

  void create() override;
  void room_start() override;
  void step() override;
  bool is_knocked_back() const { return speed < 0; }
  void touch(obj_parryhitbox& hitbox);
  void touch(obj_player1& player);
};
