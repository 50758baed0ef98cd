// The prankster in the air and at walls: he jumps a second time, and clings to walls. pogo.cpp and prankster_flight.cpp
// have his other moves.

#include "player/moveset/prankster.h"

#include "frame/solids.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void prankster_jumps_in_air(obj_player& player) {
  const bool has_just_left_wall = player.wallclingcooldown < 10;  // frames
  if (!player.key_jump || has_just_left_wall) return;
  if (player.touching<obj_solid>(player.x + player.xscale, player.y)) {
    player.state = states::hang;
    sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
    player.show(spr_playerN_wallclingstart);
    player.xscale = -player.xscale;
    player.vsp = 0;
    player.doublejump = false;
  } else if (!player.doublejump && !player.shows(player.spr_freefall, player.spr_facestomp)) {
    player.show(spr_playerN_doublejump);
    player.jumpstop = false;
    player.vsp = -9;
    player.doublejump = true;
    player.puff(Puff::jumpcloud);
  }
}

void spin_off(obj_player& player) {
  player.state = states::jump;
  player.jumpstop = false;
  player.vsp = -15;
  player.show(spr_playerN_noisebombspinjump);
}

void obj_player::scr_player_hang() {
  hsp = vsp = 0;
  wallclingcooldown = 0;
  if (ended(spr_playerN_wallclingstart)) sprite = spr_playerN_wallcling;
  if (at_last_frame()) {
    spin_off(*this);
    make<obj_jumpdust>(x, y).scale_x = xscale;
  }
  frame_speed = 0.35;
}

// A prankster who has run into a wall slides down it for as long as he holds jump.
void slide_down_wall(obj_player& player) {
  player.hsp = 0;
  player.wallclingcooldown = 0;
  if (player.ended(spr_playerN_wallclingstart)) player.sprite = spr_playerN_wallcling;
  player.vsp = player.sprite == spr_playerN_wallcling ? 2 : 0;
  if (player.at_last_frame() || !player.key_jump2 || player.key_jump) {
    player.state = states::jump;
    player.vsp = -15;
    player.show(spr_playerN_jump);
  }
  player.frame_speed = 0.35;
}
