#include "player/core/hardmode.h"

#include "enemies/framework/hardmode_ghost.h"
#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_hardmode)

// Whether the ghost and the heat meter come into this room
static bool is_active_here() { return global.hardmode && !room_facts().menu && !room_facts().film; }

void cool_by_one_level() {
  const int level_below = global.heatmeter_threshold - 1;  // -1 at the lowest level: the next one takes more kills
  global.heatmeter_count = level_below * global.heatmeter_threshold_count;
}

void obj_hardmode::step() {
  if (!global.hardmode) return;
  const int level = global.heatmeter_count / global.heatmeter_threshold_count;
  global.heatmeter_threshold = std::clamp(level, 0, global.heatmeter_threshold_max);
}

void obj_hardmode::room_start() {
  const auto* player = first<obj_player1>();
  if (is_active_here() && player) instance_create_unique<obj_hardmode_ghost>(player->x, player->y);
}

void obj_hardmode::draw_screen() {
  constexpr Sprite meters[] = {spr_heatmeter1, spr_heatmeter2, spr_heatmeter3, spr_heatmeter4};
  constexpr Point meter_place{480, 96};  // on the screen
  if (is_active_here()) draw::sprite(meters[global.heatmeter_threshold], 0, meter_place.x, meter_place.y);
}
