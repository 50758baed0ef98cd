// The grab dash, which takes hold of what it meets. carry.cpp has what follows.

#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- On the ground and in the air --------------------------------------------------------------

// A shot also puts the player into a dash, which gains speed more slowly at first.
static void gain_speed_in_dash(obj_player& player) {
  constexpr double slow_gain_ends = 8;
  const bool shoots = player.shows(player.spr_pistolshot, player.spr_shotgunshoot);
  const bool gains_slowly = shoots && !reached(player.movespeed, slow_gain_ends);
  player.movespeed += gains_slowly ? 0.25 : 0.5;
}

// On the ground, the dash ends with its pose; in the air, it lasts until the landing. With dash held, it becomes a run.
// The prankster runs only out of a dash on the ground: after one in the air, that key gives him his pogo stick.
static void end_dash(obj_player& player) {
  const bool lands = player.grounded && player.sprite == player.spr_suplexdashjump;
  const bool pose_has_ended = player.ended(player.spr_suplexdash) || player.ended(player.spr_pistolshot);
  if (!lands && !pose_has_ended) return;
  const bool takes_pogo = lands && player.is_prankster();
  const bool runs_on = player.key_attack && !takes_pogo;
  player.state = runs_on ? states::mach2 : states::normal;
  if (lands && !runs_on && player.move != player.xscale) player.movespeed = 2;
}

// Shows the dash on the ground or in the air, until it ends.
static void go_on_dashing(obj_player& player) {
  if (!player.grounded && player.shows(player.spr_suplexdash, player.spr_pistolshot))
    player.show(player.spr_suplexdashjumpstart);
  end_dash(player);
  if (player.ended(player.spr_suplexdashjumpstart)) player.sprite = player.spr_suplexdashjump;
}

// ---- Out of the dash, by the keys --------------------------------------------------------------

static void jump_out_of_dash(obj_player& player) {
  player.input_buffer_jump = 0;
  player.state = states::mach2;
  player.show(player.spr_longjump);
  scr_event_soundeffect(player.rollgetupsnd, player.x, player.y);
  player.puff(Puff::dash);
  player.vsp = player.jump_speed;
  player.jumpstop = false;
}

static void slip_out_of_dash(obj_player& player) {
  player.state = states::tumble;
  player.show(player.spr_crouchslip);
  scr_event_soundeffect(player.snd_crouchslide, player.x, player.y);
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.movespeed = 12;
  player.crouchslipbuffer = 25;
}

static void break_off_dash(obj_player& player) {
  player.frame = 0;
  if (player.grounded) {
    player.state = states::normal;
    player.movespeed = 2;
  } else {
    player.state = states::jump;
    player.sprite = player.spr_suplexcancel;
    sound_event_one_shot_3d("event:/sfx/pep/grabcancel", player.x, player.y);
    player.jumpAnim = true;
  }
}

// ---- At a wall ---------------------------------------------------------------------------------

// In the air, and at the upper end of a slope, a dash leads up the wall.
static bool dash_leads_up(const obj_player& player) {
  const double next = player.x + player.hsp;
  if (player.touching<obj_destructibles>(next, player.y)) return false;  // they break
  if (!player.grounded) return player.wall_at(next, player.y);
  const double beside = player.x + sign(player.hsp), above = player.y - 16;
  return player.scr_slope() && player.wall_at(beside, above) && !player.touching<obj_metalblock>(next, player.y);
}

static void climb_from_dash(obj_player& player) {
  player.state = states::climbwall;
  player.wallspeed = 6;
  player.grabclimbbuffer = 10;
}

static void dash_into_wall(obj_player& player) {
  player.state = states::jump;
  player.sprite = player.spr_suplexbump;
  sound_event_one_shot_3d("event:/sfx/pep/splat", player.x, player.y);
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  player.vsp = -4;
  player.jumpstop = true;
}

// ---- The frame ---------------------------------------------------------------------------------

void obj_player::scr_player_handstandjump() {
  landAnim = false;
  hsp = xscale * movespeed;
  move = key_left + key_right;
  momemtum = true;
  dir = xscale;
  frame_speed = 0.35;
  constexpr double top_speed = 10;
  if (!reached(movespeed, top_speed)) gain_speed_in_dash(*this);
  cut_jump(20);

  if (key_down && grounded) slip_out_of_dash(*this);
  else if (!key_down && input_buffer_jump > 0 && can_jump) jump_out_of_dash(*this);
  else go_on_dashing(*this);

  // A wall also ends a jump or a slip that has just begun, and pushing back breaks off everything.
  if (dash_leads_up(*this)) climb_from_dash(*this);
  const bool meets_wall = grounded && faces_wall();
  if (meets_wall && !step_up()) dash_into_wall(*this);
  if (grounded && movespeed > 5 && !exists<obj_slidecloud>()) make<obj_slidecloud>(x, y).scale_x = xscale;
  if (move == -xscale) break_off_dash(*this);
}
