/*
 * Sets the scores for the ranks S, A, B and C in `global`, and numbers the levels for the
 * television's background. One table serves both: the current room finds the S score, and
 * `global.leveltosave` finds the number. Where both setters run, set_custom_thresholds has to come
 * last, because the other works out A, B and C anew from S.
 */
#include "presentation/hud/thresholds.h"

#include <algorithm>
#include <iterator>

#include "engine/room.h"
#include "global.h"

DEFINE_KIND(obj_score_set)

static constexpr struct {
  const char* key;         // in the save
  const char* first_room;  // where S is set
  int srank;               // points, or in a fight the hats above six
} levels[] = {
    {"entrance", "entrance_1", 16000},
    {"medieval", "medieval_1", 20000},
    {"ruin", "ruin_1", 17000},
    {"dungeon", "dungeon_1", 18500},
    {"badland", "badland_1", 19500},
    {"graveyard", "graveyard_1", 20500},
    {"farm", "farm_2", 19000},
    {"saloon", "saloon_1", 20000},
    {"plage", "plage_entrance", 23000},
    {"forest", "forest_1", 19000},
    {"space", "space_1", 20000},
    {"minigolf", "minigolf_1", 23000},
    {"street", "street_intro", 20000},
    {"sewer", "sewer_1", 20000},
    {"industrial", "industrial_1", 20000},
    {"freezer", "freezer_1", 18200},
    {"chateau", "chateau_1", 18000},
    {"kidsparty", "kidsparty_1", 22000},
    {"war", "war_1", 21500},  // up to here the television has a background for each
    {"exit", "tower_finalhallway", 5500},
    {"secretworld", "secret_entrance", 38000},
    {"", "boss_dizirozad", 6},
    {"", "boss_vigilante", 6},
    {"", "boss_noise", 5},
    {"", "boss_fakepep", 4},
};
static constexpr int backgrounds = 19;

void set_rank_thresholds() {
  if (global.leveltosave == "pizzarush") return;  // sets its own
  // A room that is not in the table leaves S as it was.
  for (const auto& level : levels)
    if (current_room() == level.first_room) global.srank = level.srank;
  // Each rank needs half of the one above: 16000 for S gives 8000, 4000 and 2000.
  global.arank = global.srank / 2;
  global.brank = global.arank / 2;
  global.crank = global.brank / 2;
}

void set_custom_thresholds() {
  const auto* marker = first<obj_score_set>();
  if (!marker) return;
  // The marker's place in the room is the score: x = 12000 gives 12000, 9000, 6000 and 3000.
  global.srank = pixel(marker->x);
  global.arank = global.srank * 3 / 4;
  global.brank = global.srank / 2;
  global.crank = global.srank / 4;
}

int tv_background() {
  // The order of the rows is the number: "medieval" gives 2, "war" 19. "exit" lies beyond the
  // limit and gives 0.
  for (int row = 0; row < backgrounds; ++row)
    if (global.leveltosave == levels[row].key) return row + 1;
  return 0;
}
