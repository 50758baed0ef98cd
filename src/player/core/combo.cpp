// The combo: kills in a row, until its clock has run down.

#include "frame/room_facts.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

// Every fifth kill earns a title, which rises above the player.
static void announce_combo(const obj_player& player) {
  if (global.combo == global.previouscombo || is_bossroom()) return;
  global.highest_combo = std::max(global.highest_combo, global.combo);
  global.previouscombo = global.combo;
  constexpr int kills_for_title = 5;
  if (global.combo == 0 || global.combo % kills_for_title != 0) return;
  destroy_all<obj_combotitle>();
  auto& title = make<obj_combotitle>(player.x, player.y - 80);
  title.title = global.combo / kills_for_title;
  title.step();
}

// True while the combo's clock stands still, because the player can do nothing to keep the combo alive.
bool obj_player::combo_waits() const {
  return global.combotimepause > 0 || collision_flags & on_portal ||
         in(states::door, states::teleport, states::shotgun, states::tube, states::shuttleride, states::taxi,
            states::gottreasure, states::victory, states::actor, states::comingoutdoor) ||
         (state == states::knightpep && shows(spr_knightpepstart, spr_knightpepthunder)) || exists<obj_fadeout>() ||
         current_room() == "forest_G1b";
}

void obj_player::run_combo() {
  constexpr double full = 60, drain = 0.15;  // of the clocks of combo and heat; the drain is that of a frame
  if (cutscene && state != states::gotoplayer) global.heattime = full;
  if (global.combotimepause > 0) --global.combotimepause;
  announce_combo(*this);
  if (global.combotime > 0 && !combo_waits()) global.combotime -= drain;
  if (global.heattime > 0) global.heattime -= drain;

  const bool ends = global.combotime <= 0 && global.combo >= 1;
  if (!ends) return;
  sound_event_one_shot("event:/sfx/misc/kashingcombo");
  global.savedcombo = global.combo;
  global.combotime = 0;
  global.combo = 0;
  supercharge = 0;
}
