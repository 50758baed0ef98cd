// The prankster in the air and at walls: he jumps a second time, and clings to walls. pogo.cpp and prankster_flight.cpp
// have his other moves.

#include "player/moveset/prankster.h"

#include "frame/solids.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static constexpr double speed_of_high_jump = -15;  // the `vsp` of his jumps off a wall and off the jetpack

static void cling_to_wall(obj_player& player) {
  player.state = states::hang;
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
  player.show(spr_playerN_wallclingstart);
  player.xscale = -player.xscale;
  player.vsp = 0;
  player.doublejump = false;
}

static void jump_second_time(obj_player& player) {
  player.show(spr_playerN_doublejump);
  player.jumpstop = false;
  player.vsp = -9;
  player.doublejump = true;
  player.puff(Puff::jumpcloud);
}

void cling_or_jump_again(obj_player& player) {
  const bool has_just_left_wall = player.wallclingcooldown < player.clings_again_after;
  if (!player.key_jump || has_just_left_wall) return;
  if (player.touching<obj_solid>(player.x + player.xscale, player.y)) cling_to_wall(player);
  else if (!player.doublejump && !shows_long_fall(player)) jump_second_time(player);
}

void spin_off(obj_player& player) {
  player.state = states::jump;
  player.jumpstop = false;
  player.vsp = speed_of_high_jump;
  player.show(spr_playerN_noisebombspinjump);
}

bool spins_with_bomb(const obj_player& player) {
  return player.state == states::jump && player.sprite == spr_playerN_noisebombspinjump;
}

static void hold_on_to_wall(obj_player& player) {
  player.hsp = 0;
  player.wallclingcooldown = 0;
  player.frame_speed = 0.35;
  if (player.ended(spr_playerN_wallclingstart)) player.sprite = spr_playerN_wallcling;
}

// The prankster clings to the wall until the pose ends, and jumps off it.
void obj_player::scr_player_hang() {
  hold_on_to_wall(*this);
  vsp = 0;
  if (!at_last_frame()) return;
  spin_off(*this);
  make<obj_jumpdust>(x, y).scale_x = xscale;
}

// A prankster who has run into a wall slides down it while he holds jump. He leaps off when he lets the key go or
// presses it again, and at the end of the pose.
void slide_down_wall(obj_player& player) {
  hold_on_to_wall(player);
  player.vsp = player.sprite == spr_playerN_wallcling ? 2 : 0;
  const bool lets_go = !player.key_jump2, presses_again = player.key_jump;
  if (!lets_go && !presses_again && !player.at_last_frame()) return;
  player.state = states::jump;
  player.vsp = speed_of_high_jump;
  player.show(spr_playerN_jump);
}
