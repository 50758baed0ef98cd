#include "level/cycle/hub/elevators.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_doornexthub)

obj_doornexthub::obj_doornexthub() {
  sprite = spr_doornexthub;
  frame_speed = 0;
  depth = 103;
}

void obj_doornexthub::room_start() {
  if (global.panic) {
    make<obj_rubble>(x + 50, y + 96);
    return remove(*this);
  }
  const Ini& game = savesystem().ini_str;
  open = game.flag(save, "door");
  frame = open;
  if (open && targetRoom2) targetRoom = targetRoom2;
  Passage::room_start();
  scr_create_uparrowhitbox(*this);
  const auto* player = first<obj_player1>();
  if (open || !player || !game.flag(save, "bosskey")) return;
  key_ = make<obj_keyfollow>(player->x, player->y);
  key_->sprite = spr_giantkey;
  key_->xoffset = 75;
  key_->persistent = false;  // it belongs to this door, which makes a new one with the room
}

void obj_doornexthub::step() {
  const auto* player = first<obj_player1>();
  const bool has_cheered = unlocking_ && player && player->at_last_frame();
  if (has_cheered) {
    unlocking_ = false;
    if (player->state == states::victory && !exists<obj_fadeout>()) fade_out(*player);
  }
  if (!asked_to_enter(*this)) return;
  if (global.horse || touching<obj_doorblocked>()) return;  // a horse race shuts all doors
  const bool is_locked = !open && !key_;
  if (is_locked || !leads_on()) sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x + 50, y + 50);
  else if (open) ride(*player);  // there is a player, or nobody would have asked
  else unlock();
}

void obj_doornexthub::ride(const obj_player& player) {
  take_players_in(states::door);
  sound_event_one_shot("event:/sfx/misc/elevatorstart");
  fade_out(player);
}

void obj_doornexthub::take_players_in(int state) {
  for (auto& player : all<obj_player>()) {
    set_target(player);
    player.lastroom = current_room();
    player.state = state;
    player.show(state == states::victory ? player.spr_victory : player.spr_lookdoor);
  }
  for (auto& camera : all<obj_camera>()) camera.chargecamera = 0;
}

// The first ride begins once the player has cheered.
void obj_doornexthub::unlock() {
  take_players_in(states::victory);
  open = unlocking_ = true;
  frame = 1;
  savesystem().ini_str.set(save, "door", 1);
  gamesave_async_save();
  create_debris(x + 50, y + 60, spr_lock).vsp = -9;
  sound_event_one_shot("event:/sfx/misc/keyunlock");
  remove(*key_);
}
