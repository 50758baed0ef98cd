/*
 * Takes the jetpack back: a touch makes its owner drink, step follows his pictures until the glass
 * is empty, and his last frame sets him free.
 */
#include "transformations/milk.h"

#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "sprites.h"

DEFINE_KIND(obj_freemilk)

obj_freemilk::obj_freemilk() {
  sprite = spr_freemilk;
  frame_speed = 0.35;
  depth = 10;
}

void obj_freemilk::touch(obj_player& player) {
  if (!global.noisejetpack || playerid || player.beyond_reach()) return;
  playerid = player;
  player.state = states::actor;
  player.show(player.spr_firemouthend);
  player.frame_speed = 0.35;
  player.hsp = player.vsp = 0;
  player.landAnim = false;
  sound_event_one_shot_3d("event:/sfx/pep/cheesejump", player.x, player.y);
  show(spr_freemilksuprised);
}

void obj_freemilk::step() {
  // If something else has changed his state, the milk lets go of him and can be touched again.
  if (playerid && playerid->state != states::actor) playerid.reset();
  if (!playerid) return;
  constexpr int empty_glass = 9;  // the picture in which the player has drunk up
  if (global.noisejetpack && playerid->picture() >= empty_glass) {
    global.noisejetpack = false;
    sound_event_one_shot_3d("event:/sfx/misc/cow", x, y);
  }
  if (playerid->at_last_frame()) finish_drinking();
}

void obj_freemilk::finish_drinking() {
  set_free(*playerid);
  playerid.reset();
  // add tells whether the id is new, so points and combo time are given once, though the milk can
  // be drunk again.
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  pay_points(x, y, 1000);
  global.combotime = full_combotime;
}

void obj_freemilk::animation_end() { sprite = spr_freemilk; }
