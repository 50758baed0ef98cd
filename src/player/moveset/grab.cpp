// The grab dash, which takes hold of what it meets. carry.cpp has what follows.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static void gain_speed_in_dash(obj_player& player) {
  const bool shoots = player.shows(player.spr_pistolshot, player.spr_shotgunshoot);
  const double gain = shoots && !reached(player.movespeed, 8) ? 0.25 : 0.5;
  if (!reached(player.movespeed, 10)) player.movespeed += gain;
}

// On the ground, the dash ends with its pose; in the air, it lasts until the landing. With dash held, it becomes a run.
// The prankster runs only out of a dash on the ground: after one in the air, that key gives him his pogo stick.
static void end_dash(obj_player& player) {
  const bool lands = player.grounded && player.sprite == player.spr_suplexdashjump;
  if (lands) {
    const bool runs_on = player.key_attack && !player.is_prankster();
    player.state = runs_on ? states::mach2 : states::normal;
    if (!runs_on && player.move != player.xscale) player.movespeed = 2;
  } else if (player.ended(player.spr_suplexdash) || player.ended(player.spr_pistolshot)) {
    player.state = player.key_attack ? states::mach2 : states::normal;
  }
}

static void jump_long(obj_player& player) {
  const bool wants_to_jump = player.input_buffer_jump > 0 && !player.key_down;
  if (!wants_to_jump || !player.can_jump) return;
  player.input_buffer_jump = 0;
  player.state = states::mach2;
  player.show(player.spr_longjump);
  scr_event_soundeffect(player.rollgetupsnd, player.x, player.y);
  player.puff(Puff::dash);
  player.vsp = player.jump_speed;
  player.jumpstop = false;
}

static void slip(obj_player& player) {
  if (!player.key_down || !player.grounded) return;
  player.state = states::tumble;
  player.show(player.spr_crouchslip);
  scr_event_soundeffect(player.snd_crouchslide, player.x, player.y);
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.movespeed = 12;
  player.crouchslipbuffer = 25;
}

// In the air, and at the upper end of a slope, a dash leads up the wall.
static void climb_from_dash(obj_player& player) {
  const double next = player.x + player.hsp;
  if (player.touching<obj_destructibles>(next, player.y)) return;  // they break
  const bool from_air = !player.grounded && player.wall_at(next, player.y);
  const bool wall_above_slope =
      player.scr_slope() && player.wall_at(player.x + sign(player.hsp), player.y - 16);
  const bool from_slope =
      player.grounded && wall_above_slope && !player.touching<obj_metalblock>(next, player.y);
  if (!from_air && !from_slope) return;
  player.state = states::climbwall;
  player.wallspeed = 6;
  player.grabclimbbuffer = 10;
}

static void dash_into_wall(obj_player& player) {
  if (!player.grounded || !player.faces_wall()) return;
  const bool has_stepped_up = player.step_up();
  if (has_stepped_up) return;
  player.state = states::jump;
  player.sprite = player.spr_suplexbump;
  sound_event_one_shot_3d("event:/sfx/pep/splat", player.x, player.y);
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  player.vsp = -4;
  player.jumpstop = true;
}

static void break_off_dash(obj_player& player) {
  const bool pushes_back = player.move == -player.xscale;
  if (!pushes_back) return;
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

static void leave_trail_of_dash(const obj_player& player) {
  if (!player.grounded || player.movespeed <= 5) return;
  if (auto* cloud = instance_create_unique<obj_slidecloud>(player.x, player.y)) cloud->scale_x = player.xscale;
}

void obj_player::scr_player_handstandjump() {
  landAnim = false;
  hsp = xscale * movespeed;
  move = key_left + key_right;
  momemtum = true;
  dir = xscale;
  frame_speed = 0.35;
  gain_speed_in_dash(*this);
  cut_jump(20);

  // What the dash turns into. Each of these does nothing unless it applies. If several do, the last one decides the
  // state and the pose: a wall counts more than a slip, and pushing back more than all else.
  jump_long(*this);
  if (!grounded && shows(spr_suplexdash, spr_pistolshot)) show(spr_suplexdashjumpstart);
  end_dash(*this);
  if (ended(spr_suplexdashjumpstart)) sprite = spr_suplexdashjump;
  slip(*this);
  climb_from_dash(*this);
  dash_into_wall(*this);
  leave_trail_of_dash(*this);
  break_off_dash(*this);
}
