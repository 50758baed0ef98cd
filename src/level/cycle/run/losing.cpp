/*
 * Ends a run that earns no rank. `lose_the_escape` stops what is under way, shows the players
 * beaten and goes to the sign. If the sign's room does not load, it falls back on `give_up_run`,
 * which saves the attempt and leaves through the fade into the hub.
 */
#include "level/cycle/run/losing.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/record.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"

void remove_pursuers_and_clocks() {
  for (const Kind* kind : {&Chaser::kind, &Countdown::kind})
    for (Instance& each : all(*kind)) remove(each);
}

void give_up_run() {
  // An empty name means that there is no level to count an attempt for, so nothing is saved.
  if (!global.leveltosave.empty()) {
    save_attempts(global.leveltosave);
    gamesave_async_save();
  }
  scr_playerreset();
  forget_run();
  // Starts fully black, so the fade's first step is already past the darkening.
  make<obj_backtohub_fadeout>().fadealpha = 1;
}

void show_players_beaten() {
  for (auto& player : all<obj_player>()) {
    player.state = states::timesup;
    player.show(player.isvavevar ? spr_player_ratmounttimesup : player.spr_Timesup);
    player.visible = true;
    player.tint = white;
  }
}

void lose_the_escape() {
  // Must come first: everything below would undo a finished run.
  if (exists<obj_endlevelfade>()) return;  // the run has its rank already
  destroy_all<obj_fadeout>();  // a change of room that has begun
  for (auto& player : all<obj_player>()) player.targetDoor = "A";
  show_players_beaten();
  for (auto& music : all<obj_music>()) music.secret = music.secretend = false;  // the next room is no secret
  stop_music();
  sound_event_one_shot("event:/music/timesup");
  global.panic = false;
  remove_pursuers_and_clocks();
  const Room sign = room_named("timesuproom");
  // The beaten pose does not last on the second way, because the drop into the hub sets state and
  // sprite anew.
  if (room_loads(sign)) go_to_room(sign);
  else give_up_run();
}
