#include "level/cycle/run/thresholds.h"

#include "engine/room.h"
#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/levels.h"

DEFINE_KIND(obj_score_set)

void set_thresholds(int srank) {
  global.srank = srank;
  global.arank = srank / 2;
  global.brank = srank / 4;
  global.crank = srank / 8;
}

static int srank_of_room() {
  if (const int hats = room_facts().hats) return hats;
  for (const Level& level : all_levels())
    if (level.srank && current_room() == level.first_room) return level.srank;
  return global.srank;
}

void set_thresholds_of_room() {
  if (global.leveltosave != "pizzarush") set_thresholds(srank_of_room());  // the rush sets its own
}

void set_custom_thresholds() {
  const auto* marker = first<obj_score_set>();
  if (!marker) return;
  global.srank = pixel(marker->x);
  // Here the ranks lie at equal distances. In the game's own levels each one asks for half of the next.
  global.arank = global.srank * 3 / 4;
  global.brank = global.srank / 2;
  global.crank = global.srank / 4;
}
