#include "level/cycle/escape/checkpoint.h"

#include "engine/draw.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "player/core/who_is_played.h"
#include "presentation/camera.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/television.h"
#include "presentation/music.h"

DEFINE_KIND(obj_respawnfade)

// ---- Taking a checkpoint -----------------------------------------------------------------------

// Calls `copy` for every value that a checkpoint keeps. Taking a checkpoint and returning to it share this list.
template <class Copy>
static void each_kept_value(Copy copy) {
  Global& g = global;
  copy(g.check_progress, static_cast<RunProgress&>(g));
  copy(g.check_setting, static_cast<RunSetting&>(g));
  copy(g.check_level_minutes, g.level_minutes);
  copy(g.check_level_seconds, g.level_seconds);
  for (auto& manager : all<obj_secretmanager>()) copy(g.check_triggers, manager.touchedtriggers);
  for (auto& pumpkins : all<obj_pumpkincounter>()) copy(g.check_pump, pumpkins.counter);
  for (auto& tv : all<obj_tv>()) {
    copy(g.check_chunkmax, tv.chunkmax);
    copy(g.check_combospr, tv.combospr);
  }
  for (auto& player : all<obj_player1>()) {
    copy(g.check_charge, player.supercharge);
    copy(g.check_super, player.supercharged);
    copy(g.check_shotgun, player.shotgunAnim);
  }
}

// Whether the player's choice of rules gives the present lap a checkpoint.
static bool lap_has_checkpoint() {
  if (global.check_type == Global::checkpoint_on_long_laps) return global.laps >= 2;
  return global.check_type == Global::checkpoint_on_fourth_lap && global.laps == 3;
}

void take_checkpoint(Room start) {
  if (!lap_has_checkpoint()) return;
  global.checkpointactive = true;
  global.check_room = start;
  each_kept_value([](auto& kept, const auto& now) { kept = now; });
  const auto* war_timer = first<obj_wartimer>();
  global.check_war_time = war_timer ? war_timer->seconds_left() : 0;
}

bool lap_restarts_unasked() { return global.checkpointactive && global.has_extended_laps(); }

// ---- Back to the checkpoint --------------------------------------------------------------------

static bool lap_is_of_war() { return global.check_room == "war_lap"; }

// Gives back all that the checkpoint has kept. A combo goes on with its full time.
static void restore_values() {
  each_kept_value([](const auto& kept, auto& now) { now = kept; });
  global.previouscombo = global.combo;
  global.combotime = global.combo > 0 ? full_combotime : 0;
  global.zerodizazcooldown = 0;
}

// Brings back the chasers and clocks with which the lap began, and ends what was left of the lost one.
static void begin_lap_anew() {
  remove_pursuers_and_clocks();
  end_parts_of_level();
  replace_lap_chasers();
  if (global.check_war_time > 0) make<obj_wartimer>().set(global.check_war_time);
  for (auto& tv : all<obj_tv>()) tv.expressionbuffer = 0;
  for (auto& camera : all<obj_camera>()) {
    camera.start_clock();
    camera.comboend = false;
  }
}

static void bring_player_back(obj_player& player) {
  if (player.isvavevar) scr_switchvavazuz();
  player.tauntstoredisvavevar = player.shoot = false;
  player.holycross = 0;  // the cross itself has ended with the lap
  // Only the extended rules give back the shotgun that the player had. The war is always fought with one.
  if (!global.has_extended_laps()) player.shotgunAnim = lap_is_of_war();
  player.state = states::comingoutdoor;
  player.targetRoom = global.check_room;
  player.targetDoor = to_next_lap;
  player.tint = white;
  player.alpha = 1;
  player.alarms[obj_player::next_sparkle].stop();  // he has sparkled since the sign struck him
}

// Brings back the janitor and the key, if the player had them at the checkpoint and has lost them since.
static void bring_companions(const obj_player& player) {
  if (global.divovu && !exists<obj_divovufollow>()) make<obj_divovufollow>(player.x, player.y);
  if (global.key_inv && !exists<obj_keyfollow>()) make<obj_keyfollow>(player.x, player.y);
}

// Restarts the level's music, unless pizza time is on: that starts its own.
static void bring_music_back() {
  sound_event_instance_stop("event:/music/timesup");
  auto* controller = first<obj_music>();
  if (!controller || global.panic) return;
  if (lap_is_of_war()) controller->music = &controller->music_map.at("war_1");
  sound_event_instance_play(music_of_room());
}

void return_to_checkpoint() {
  auto* player = first<obj_player1>();
  if (!player || !global.checkpointactive) return;
  restore_values();
  begin_lap_anew();
  bring_player_back(*player);
  bring_companions(*player);
  bring_music_back();
  go_to_room(global.check_room);
}

// ---- The fade ----------------------------------------------------------------------------------

void obj_respawnfade::step() {
  fadealpha = Approach(fadealpha, fadein ? 0 : 1, 0.05);
  if (!fadein && reached(fadealpha, 1)) {
    fadein = true;
    return_to_checkpoint();
  } else if (fadein && sunk_to(fadealpha, 0)) {
    remove(*this);
    if (then_pauses && !global.pause) upstairs.open_pause();
  }
}

void obj_respawnfade::draw_screen() { draw::cover_screen(black, fadealpha); }
