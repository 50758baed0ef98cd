#include "level/cycle/run/run.h"

#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/titlecard.h"

static void forget_checkpoint() { static_cast<LapCheckpoint&>(global) = {}; }

void start_run() {
  using G = Global;
  begin_anew(&G::saveroom, &G::baddieroom, &G::escaperoom, &G::collect, &G::collectN, &G::panic, &G::fill, &G::lap,
             &G::laps, &G::secretfound, &G::treasure, &G::shroomfollow, &G::cheesefollow, &G::tomatofollow,
             &G::sausagefollow, &G::pineapplefollow, &G::toppintotal, &G::newtoppin, &G::key_inv, &G::giantkey,
             &G::divovu, &G::combodropped, &G::prank_cankillenemy, &G::prank_enemykilled, &G::enemykilled,
             &G::player_damage, &G::tauntcount, &G::levelcomplete, &G::zerodizazcooldown, &G::zerodizazparrycount,
             &G::level_minutes, &G::level_seconds, &G::minutes, &G::seconds);
  global.levelattempts = 1;
  forget_checkpoint();

  // A combo of the hub would end behind the title card, and rank P with it.
  begin_anew(&G::combo, &G::savedcombo, &G::highest_combo, &G::comboscore, &G::combotime);
  destroy_all<obj_comboend>();
  for (auto& camera : all<obj_camera>()) camera.comboend = false;

  forget_secret_rules();
}

void forget_run() {
  global.leveltorestart = {};
  global.leveltosave.clear();
  global.startgate = false;
  forget_checkpoint();
}

bool in_escape() {
  const auto* chain = first<obj_randomsecret>();
  return global.panic || exists<obj_wartimer>() || (chain && chain->start);
}

bool leaving_room() {
  const auto* fall = first<obj_backtohub_fadeout>();
  return exists<obj_fadeout>() || exists<obj_titlecard>() || exists<obj_endlevelfade>() || (fall && fall->fadein) ||
         requested_room();
}

Room aim_at_hub() {
  const auto* leader = first<obj_player1>();
  const bool known = leader && room_loads(leader->backtohubroom);
  const Room hub = known ? leader->backtohubroom : room_named("tower_entrancehall");
  for (auto& player : all<obj_player>()) {
    player.targetRoom = hub;
    player.targetDoor = known ? "HUB" : "A";
  }
  return hub;
}
