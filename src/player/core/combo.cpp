// The combo: kills in a row, until its clock has run down. The heat of earlier plans has a clock that runs alike, but
// no rule depends on it any more.

#include "frame/room_facts.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/frame.h"
#include "player/core/player.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

// Praises the player, in a title below the television.
static void show_title(const obj_player& player, int title_number) {
  destroy_all<obj_combotitle>();
  auto& title = make<obj_combotitle>(player.x, player.y - 80);
  title.title = title_number;
  title.step();  // chooses its picture before it is drawn for the first time
}

// Notes a combo that has changed, and earns a title for every fifth kill.
static void note_combo(const obj_player& player) {
  global.highest_combo = std::max(global.highest_combo, global.combo);
  global.previouscombo = global.combo;
  constexpr int kills_for_title = obj_combotitle::hits_a_title;
  if (global.combo > 0 && global.combo % kills_for_title == 0) show_title(player, global.combo / kills_for_title);
}

// Whether something keeps the player from killing. No trait says so: in other states that lead him, the clock runs on.
static bool is_held_up(const obj_player& player) {
  const bool draws_sword =
      player.state == states::knightpep && player.shows(player.spr_knightpepstart, player.spr_knightpepthunder);
  return draws_sword || player.in(states::door, states::comingoutdoor, states::teleport, states::tube, states::taxi,
                                  states::shuttleride, states::shotgun, states::gottreasure, states::victory,
                                  states::actor);
}

// Whether the clock stands still, because the player can do nothing for his combo.
static bool combo_waits(const obj_player& player) {
  const bool is_between_rooms = player.was_on_portal() || exists<obj_fadeout>();
  return room_facts().holds_combo || is_between_rooms || is_held_up(player) || global.combotimepause > 0;
}

static void lose_combo(obj_player& player) {
  sound_event_one_shot("event:/sfx/misc/kashingcombo");
  global.savedcombo = global.combo;
  global.combotime = 0;
  global.combo = 0;
  player.supercharge = 0;
}

static constexpr double lost_each_frame = 0.15;  // by the clocks of the combo and of the heat

void run_combo(obj_player& player) {
  if (global.combotimepause > 0) --global.combotimepause;
  if (global.combo != global.previouscombo && !is_bossroom()) note_combo(player);
  if (global.combotime > 0 && !combo_waits(player)) global.combotime -= lost_each_frame;
  if (global.combotime <= 0 && global.combo >= 1) lose_combo(player);
}

void run_heat(obj_player& player) {
  const bool is_in_scene = player.cutscene && player.state != states::gotoplayer;
  if (is_in_scene) global.heattime = full_combotime;
  if (global.heattime > 0) global.heattime -= lost_each_frame;
}
