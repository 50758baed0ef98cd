#include "level/cycle/run/thresholds.h"

#include "engine/room.h"
#include "global.h"
#include "level/cycle/levels.h"

DEFINE_KIND(obj_score_set)

// In a fight `srank` counts hats, not points: the hats that the player can win, besides the six with which he begins.
static constexpr struct {
  const char* room;
  int srank;
} fights[] = {{"boss_dizirozad", 6}, {"boss_vigilante", 6}, {"boss_noise", 5}, {"boss_fakepep", 4}};

void set_rank_thresholds() {
  if (global.leveltosave == "pizzarush") return;  // the rush sets its own
  for (const Level& level : all_levels())
    if (level.srank && current_room() == level.first_room) global.srank = level.srank;
  for (const auto& fight : fights)
    if (current_room() == fight.room) global.srank = fight.srank;
  set_lower_thresholds();
}

void set_lower_thresholds() {
  global.arank = global.srank / 2;
  global.brank = global.arank / 2;
  global.crank = global.brank / 2;
}

void set_custom_thresholds() {
  const auto* marker = first<obj_score_set>();
  if (!marker) return;
  global.srank = pixel(marker->x);  // the builder has chosen the points by the marker's place
  // Here the letters lie at equal distances. In the game's own levels each one asks for half of the next.
  global.arank = global.srank * 3 / 4;
  global.brank = global.srank / 2;
  global.crank = global.srank / 4;
}
