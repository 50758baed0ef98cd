/*
 * Turns a running escape into a lost one in a single call. Clearing comes first, then every player
 * gets the beaten picture and door A, the music and panic end, and the change to the sign's room
 * is requested last. A run whose end fade exists is left untouched.
 */
#include "level/cycle/losing.h"

#include "global.h"
#include "level/cycle/chasers.h"
#include "level/cycle/endlevelfade.h"
#include "level/cycle/escape.h"
#include "level/cycle/laps.h"
#include "level/cycle/secrets.h"
#include "level/objects/fade.h"
#include "player/core/player.h"
#include "sound/music.h"
#include "sprites.h"

DEFINE_KIND(obj_timesup)
DEFINE_KIND(obj_backtohub_fadeout)
DEFINE_KIND(obj_respawnfade)

void remove_pursuers() {
  for (const Kind* kind : {&obj_zerodizaz::kind, &obj_skorvexe::kind, &obj_ghostfollow::kind, &obj_wartimer::kind,
                           &obj_randomsecret::kind})
    for (Instance& pursuer : all(*kind)) remove(pursuer);
}

void lose_the_escape() {
  if (exists<obj_endlevelfade>()) return;  // the rank came first
  // Cleared before the new target is set, so that an older fade does not compete with the way to
  // the sign.
  destroy_all<obj_fadeout>();
  for (auto& player : all<obj_player>()) {
    player.targetDoor = "A";
    player.state = states::timesup;
    player.show(player.isvavevar ? spr_player_ratmounttimesup : player.spr_Timesup);
    player.visible = true;
    player.tint = white;
  }
  stop_music();
  sound_event_one_shot("event:/music/timesup");
  global.panic = false;
  remove_pursuers();
  go_to_room(room_named("timesuproom"));
}
