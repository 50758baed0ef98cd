#pragma once
// Places and plans by which enemies came into a room in earlier editions. A room may place these things.

#include <map>
#include <optional>

#include "engine/fields.h"
#include "engine/world.h"

// A place where an arena's enemies would appear.
struct obj_arenaspawnpoint : Instance {
  KIND(obj_arenaspawnpoint, Instance)
  FIELDS(spawn_id)
  int spawn_id = 0;
};
// An enemy of an arena
struct WaveEntry {
  Kind* kind = nullptr;
  std::optional<int> spawn_id;  // of an obj_arenaspawnpoint; none: any
};
using WavePlan = std::map<std::pair<int, int>, WaveEntry>;  // by wave, and by turn in that wave
inline void scr_add_wave(WavePlan& plan, int wave, int index, Kind& kind, bool random, int spawn_id) {
  plan[{wave, index}] = {&kind, random ? std::nullopt : std::optional(spawn_id)};
}

// Drops enemies around the player.
struct obj_enemyrain : Instance {
  KIND(obj_enemyrain, Instance)
  static constexpr int between_enemies = 150;  // frames
  void create() override { alarms[0] = between_enemies; }
  void alarm(int which) override;
};
