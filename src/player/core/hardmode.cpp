#include "player/core/hardmode.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/hardmode_ghost.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_hardmode)

static bool shows_here() {
  return global.hardmode && !room_facts().menu &&
         !in_one_of({"strongcold_endscreen", "Finalintro", "Endingroom", "Johnresurrectionroom", "Creditsroom"});
}

void obj_hardmode::step() {
  if (!global.hardmode) return;
  const int level = static_cast<int>(std::floor(double(global.heatmeter_count) / global.heatmeter_threshold_count));
  global.heatmeter_threshold = std::clamp(level, 0, global.heatmeter_threshold_max);
}

void obj_hardmode::room_start() {
  const auto* player = first<obj_player1>();
  if (shows_here() && player) instance_create_unique<obj_hardmode_ghost>(player->x, player->y);
}

void obj_hardmode::draw_screen() {
  constexpr Sprite meters[] = {spr_heatmeter1, spr_heatmeter2, spr_heatmeter3, spr_heatmeter4};
  if (shows_here()) draw::sprite(meters[global.heatmeter_threshold], 0, 480, 96);
}

// ---- The enemies' anger ------------------------------------------------------------------------
// It grows with the player's style, also outside hard mode, and has nothing to do with the meter above.

static void show_heat(const std::string& message) {
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = global.baddierage;
  for (auto& television : all<obj_tv>()) {
    television.message = message;
    television.showtext = true;
    television.alarms[obj_tv::shout_ends] = 200;
  }
}

void scr_heatup() {
  ++global.baddiespeed;
  if (global.stylethreshold >= 2) global.baddierage = true;
  show_heat(lang_get_value("shout_heatup"));
}

void scr_heatdown() {
  --global.baddiespeed;
  if (global.stylethreshold < 2) global.baddierage = false;
  if (exists<obj_baddie>()) show_heat(lang_get_value("shout_heatdown"));
}
