/*
 * Works the elevator between two floors, whose lock is kept in the save. As the room starts, the
 * saved flags decide whether it is open, and whether a key comes along with the player. A request
 * to enter then ends in a bump, in unlocking or in a ride. Unlocking saves at once, but the fade
 * waits in step() until the player has cheered.
 */
#include "level/cycle/hub/elevators.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_doornexthub)

static constexpr double to_middle = 50, to_floor = 96;  // pixels from the elevator's upper left corner

obj_doornexthub::obj_doornexthub() {
  sprite = spr_doornexthub;
  frame_speed = 0;
  depth = 103;
}

void obj_doornexthub::room_start() {
  if (global.panic) {
    make<obj_rubble>(x + to_middle, y + to_floor);
    return remove(*this);
  }
  const Ini& game = savesystem().ini_str;
  state = game.flag(save, "door") ? open : locked;
  frame = state == open;
  // Chosen only here, so the ride right after unlocking still leads to the first `targetRoom`; the
  // other one counts from the next room start on.
  if (state == open && targetRoom2) targetRoom = targetRoom2;
  Passage::room_start();
  scr_create_uparrowhitbox(*this);
  if (state == locked && game.flag(save, "bosskey")) bring_key();
}

void obj_doornexthub::bring_key() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  key = make<obj_keyfollow>(player->x, player->y);
  key->sprite = spr_giantkey;
  key->xoffset = 75;
  key->persistent = false;  // it belongs to this door, which makes a new one with the room
}

void obj_doornexthub::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  const bool has_cheered = state == unlocking && player->at_last_frame();
  if (has_cheered) {
    // Opens even if the cheer was broken off, so that the player can ask again and ride without a
    // key.
    state = open;
    if (player->state == states::victory) fade_out(*player);  // else something has kept the player from the ride
  }
  if (asked_to_enter(*this)) answer(*player);
}

void obj_doornexthub::answer(const obj_player& player) {
  const bool race_is_on = global.horse;
  if (race_is_on || touching<obj_doorblocked>()) return;
  // bring_key() sets `key` only when the save has the boss key, so an empty one means that the
  // player has not earned it.
  const bool lacks_key = state == locked && !key;
  if (lacks_key || !leads_on()) sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x + to_middle, y + to_middle);
  else if (state == locked) unlock();
  else ride(player);
}

void obj_doornexthub::take_players_in(int players_state) {
  send_players();
  for (auto& player : all<obj_player>()) {
    player.state = players_state;
    player.show(players_state == states::victory ? player.spr_victory : player.spr_lookdoor);
  }
  centre_view();
}

// The first ride begins once the player has cheered.
void obj_doornexthub::unlock() {
  take_players_in(states::victory);
  state = unlocking;
  frame = 1;
  // Written before the ride, so the door stays open in the save even if the cheer is interrupted.
  savesystem().ini_str.set(save, "door", 1);
  gamesave_async_save();
  create_debris(x + to_middle, y + 60, spr_lock).vsp = -9;
  sound_event_one_shot("event:/sfx/misc/keyunlock");
  // answer() comes here only with a key in hand, so this reference is set.
  remove(*key);
}

void obj_doornexthub::ride(const obj_player& player) {
  take_players_in(states::door);
  sound_event_one_shot("event:/sfx/misc/elevatorstart");
  fade_out(player);
}
