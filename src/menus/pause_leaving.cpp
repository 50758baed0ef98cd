// The entries of the pause that restart the level, and that leave it for the hub or the title.

#include "engine/app.h"
#include "frame/loadingscreen.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "presentation/music.h"

static void forget_music() {
  for (auto& controller : all<obj_music>()) controller.music = nullptr;
}

static void send_players(Room room, const char* door) {
  aim_players(room, door);
  scr_room_goto(room);
}

// Does not show the entrance of a boss a second time.
static void skip_boss_intro_of(Room room) {
  if (is_fight(room)) global.bossintro = true;
}

// Resets the players and all that they did in the run. The same level can begin anew then.
static void reset_run() {
  global.levelreset = false;  // else scr_playerreset would keep what was set for the whole run
  scr_playerreset();
}

// ---- Restarting --------------------------------------------------------------------------------

static bool restart_is_barred() { return room_facts().ending || room_facts().reward || global.skorvchallenge; }

// Thaws the world now, and restarts the level in the next frame.
void obj_pause::restart() {
  if (restart_is_barred()) return;
  if (!global.leveltorestart) {  // in the rush, which has no first room
    sound_event_one_shot("event:/sfx/ui/select");
    return;
  }
  roomtorestart = global.leveltorestart;
  alarms[restart_alarm] = 1;
  stop_music();
  scr_pause_stop_sounds();
  resume();
}

void obj_pause::restart_level() {
  const bool world_is_frozen = !exists<obj_player1>();  // since the player chose, a fade has begun to load
  if (world_is_frozen) {
    alarms[restart_alarm] = 1;
    return;
  }
  scr_pause_stop_sounds();
  ++global.levelattempts;
  global.debris_list.clear();
  global.collect_list.clear();
  forget_music();
  forget_checkpoint();
  reset_run();               // also forgets which blocks and enemies are gone
  global.levelreset = true;  // the players are reset once more when they arrive
  send_players(roomtorestart, is_last_fight(roomtorestart) ? "B" : "A");
  constexpr int safe_from_pits = 15;  // frames
  for (auto& player : all<obj_player>()) player.restartbuffer = safe_from_pits;
  skip_boss_intro_of(roomtorestart);
}

// ---- Leaving -----------------------------------------------------------------------------------
//
// 1. `exit` lets the level editor ask about unsaved changes.
// 2. `leave_room` saves, and shows a loading screen while the pictures of the hub or the title are loaded.
// 3. The loading screen thaws the world. One frame later, `finish_leaving` ends the run, and sends the player away.

void obj_pause::exit() {
  if (!room_facts().ending) app::leave([this] { leave_room(); });
}

// Lets the loading screen thaw what the pause has frozen, and the pause itself, which is frozen until then.
void obj_pause::hand_frozen_world_to(obj_loadingscreen& screen) {
  screen.instance_list.insert(screen.instance_list.end(), instance_list.begin(), instance_list.end());
  screen.instance_list.push_back(*this);
  freeze(*this);
}

void obj_pause::leave_room() {
  close_pages();
  stop_music();
  forget_music();
  scr_pause_stop_sounds();
  sound_event_instance_stop(pausemusicID);
  savesystem().request_saves();

  hub = static_cast<bool>(global.leveltorestart);
  global.leveltorestart = {};
  alarms[exit_alarm] = 1;
  hand_frozen_world_to(textures_offload({hub ? "hubgroup" : "menugroup"}));
}

void obj_pause::finish_leaving() {
  scr_pause_stop_sounds();
  scr_pause_activate_objects();
  if (hub) leave_for_hub();
  else leave_for_title();
  skip_boss_intro_of(current_room());
}

static void end_run() {
  reset_run();
  forget_run();  // now no level is played any more
}

void obj_pause::leave_for_hub() {
  constexpr double nearly_black = 0.9;
  end_run();
  make<obj_backtohub_fadeout>().fadealpha = nearly_black;  // it changes the room as soon as all is black
  global.levelreset = true;  // the players are reset once more when they arrive
  for (auto& player : all<obj_player>()) player.targetDoor = back_to_hub;
}

void obj_pause::leave_for_title() {
  savesystem().request_saves();  // once more, because the world has run for another frame
  end_run();
  send_players(room_named("Realtitlescreen"), "A");
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
  alarms[hide_players_alarm] = 2;  // frames: the title is there by then
  global.cowboyhat = false;        // the next game begins without the hat
}
