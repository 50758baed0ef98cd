// A player's frame. Presses are armed before the state's script and count down after it, so that the
// script sees each with its full count. What others read of him follows the script and comes before
// the move.

#include "input/read.h"
#include "level/cycle/secrets.h"
#include "level/objects/solids.h"
#include "player/core/player.h"
#include "sprites.h"

template <class... States>
static bool one_of(int state, States... states) { return ((state == states) || ...); }

void obj_player1::step() {
  scr_getinput(*this);
  obj_player::step();
}

void obj_player::step() {
  prevmove = move;
  prevmovespeed = movespeed;
  previcemovespeed = icemovespeed;
  buffer_presses();
  allow_jump();
  if (state != states::grab) swingdingthrow = false;
  feel_contacts();
  run_state();
  choose_gravity();
  count_down_buffers();
  derive_flags();
  choose_mask();
  move_on();
  prevstate = state;
  prevsprite = sprite;
}

void obj_player::buffer_presses() {
  if (key_slap2) input_buffer_shoot = 10;
  if (key_slap2) input_buffer_slap = 12;
  if (key_jump) input_buffer_jump = 15;
}

void obj_player::allow_jump() {
  if (grounded && vsp > 0) coyote_time = 8;
  if (vsp < 0) coyote_time = 0;
  can_jump = vsp > 0 && (grounded || coyote_time > 0);
}

void obj_player::feel_contacts() {
  collision_flags = 0;
  if (touching<obj_secretportal>() || touching<obj_secretportalstart>()) collision_flags |= 1;
  if (scr_solid(x, y + 1)) collision_flags |= 4;
  if (touching<obj_slope>(x, y + 1)) collision_flags |= 2;
}

void obj_player::choose_gravity() {
  grav = one_of(state, states::antigrav, states::rocket, states::rocketslide, states::ghost, states::ghostpossess) ? 0
         : state == states::barrel                 ? (key_jump2 && !jumpstop ? 0.4 : 0.6)
         : boxxed                                  ? 0.3
         : sprite == spr_player_jetpackstart2      ? 0.4
         : state == states::boxxedpepspin          ? 0.6
                                                   : 0.5;
}

void obj_player::count_down_buffers() {
  for (int* buffer : {&boxxeddashbuffer, &coyote_time, &input_buffer_jump, &input_buffer_jump_negative,
                      &input_attack_buffer, &input_buffer_shoot, &input_finisher_buffer, &input_buffer_slap})
    if (*buffer > 0) --*buffer;
  if (input_buffer_highjump < 8) ++input_buffer_highjump;
}

void obj_player::derive_flags() {
  attacking = one_of(state, states::punch, states::tacklecharge, states::skateboard, states::knightpep,
                     states::cheesepep, states::knightpepslopes, states::knightpepattack, states::bombpep,
                     states::facestomp, states::machfreefall, states::mach3, states::freefall, states::Sjump);
  grabbing = one_of(state, states::throwing, states::backkick, states::shoulder, states::uppunch);
  newskorvmovekill = one_of(state, states::climbwall, states::mach2, states::mortattack);
}

void obj_player::choose_mask() {
  mask = spr_player_mask;
}

void obj_player::move_on() {
  if (one_of(state, states::backtohub, states::ghostpossess, states::gotoplayer, states::debugstate,
             states::titlescreen, states::tube, states::grabbed, states::door, states::Sjump, states::ejected,
             states::comingoutdoor, states::boulder, states::keyget, states::victory, states::portal, states::timesup,
             states::gottreasure, states::gameover)) {
    if (!one_of(state, states::tube, states::gotoplayer, states::debugstate)) return;
    x += hsp;
    y += vsp;
  } else {
    scr_collide_player();
  }
}
