// The grab dash, and carrying what it has caught. A grabbed enemy attaches itself to the player, and then follows his
// state and picture.

#include "frame/utilities.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The dash ----------------------------------------------------------------------------------

static void gain_speed_in_dash(obj_player& player) {
  const bool shoots = player.shows(player.spr_pistolshot, player.spr_shotgunshoot);
  const double gain = shoots && !reached(player.movespeed, 8) ? 0.25 : 0.5;
  if (!reached(player.movespeed, 10)) player.movespeed += gain;
}

// On the ground, the dash ends with its pose; in the air, it lasts until the landing. With dash held, it becomes a run.
static void end_dash(obj_player& player) {
  if (player.grounded && player.sprite == player.spr_suplexdashjump) {
    const bool runs_on = player.key_attack && player.character != "N";  // the prankster has his pogo stick on that key
    player.state = runs_on ? states::mach2 : states::normal;
    if (!runs_on && player.move != player.xscale) player.movespeed = 2;
  }
  if (player.ended(player.spr_suplexdash) || player.ended(player.spr_pistolshot))
    player.state = player.key_attack ? states::mach2 : states::normal;
}

// Several rules can apply in one frame. A later one replaces the state and the pose that an earlier one has chosen.
void obj_player::scr_player_handstandjump() {
  landAnim = false;
  hsp = xscale * movespeed;
  move = key_left + key_right;
  momemtum = true;
  dir = xscale;
  gain_speed_in_dash(*this);
  cut_jump(20);

  if (input_buffer_jump > 0 && can_jump && !key_down) jump_long();
  if (!grounded && shows(spr_suplexdash, spr_pistolshot)) show(spr_suplexdashjumpstart);
  end_dash(*this);
  if (ended(spr_suplexdashjumpstart)) sprite = spr_suplexdashjump;
  if (key_down && grounded) slip();
  climb_from_dash();
  dash_into_wall();
  if (grounded && movespeed > 5)
    if (auto* cloud = instance_create_unique<obj_slidecloud>(x, y)) cloud->scale_x = xscale;
  frame_speed = 0.35;

  if (state != states::bump && move != 0 && move != xscale) break_off_dash();
}

void obj_player::jump_long() {
  input_buffer_jump = 0;
  state = states::mach2;
  show(spr_longjump);
  scr_event_soundeffect(rollgetupsnd, x, y);
  puff(Puff::dash);
  vsp = jump_speed;
  jumpstop = false;
}

void obj_player::slip() {
  state = states::tumble;
  show(spr_crouchslip);
  scr_event_soundeffect(snd_crouchslide, x, y);
  make<obj_jumpdust>(x, y).scale_x = xscale;
  movespeed = 12;
  crouchslipbuffer = 25;
}

// Pushing back ends the dash, and also a move that has just begun out of it.
void obj_player::break_off_dash() {
  frame = 0;
  if (grounded) {
    state = states::normal;
    movespeed = 2;
  } else {
    state = states::jump;
    sprite = spr_suplexcancel;
    sound_event_one_shot_3d("event:/sfx/pep/grabcancel", x, y);
    jumpAnim = true;
  }
}

// In the air, and at the upper end of a slope, a dash leads up the wall.
void obj_player::climb_from_dash() {
  const double next = x + hsp;
  const bool breaks = touching<obj_destructibles>(next, y);
  const bool from_air = !grounded && wall_at(next, y) && !breaks;
  const bool from_slope = grounded && scr_slope() && wall_at(x + sign(hsp), y - 16) && !breaks &&
                          !touching<obj_metalblock>(next, y);
  if (!from_air && !from_slope) return;
  state = states::climbwall;
  wallspeed = 6;
  grabclimbbuffer = 10;
}

void obj_player::dash_into_wall() {
  if (!grounded || !faces_wall()) return;
  const bool has_stepped_up = step_up();
  if (has_stepped_up) return;
  state = states::jump;
  sprite = spr_suplexbump;
  sound_event_one_shot_3d("event:/sfx/pep/splat", x, y);
  make<obj_bumpeffect>(x + 10 * xscale, y + 10);
  vsp = -4;
  jumpstop = true;
}

// ---- Carrying ----------------------------------------------------------------------------------

static void begin_piledriver(obj_player& player) {
  player.state = states::superslam;
  player.show(player.spr_piledriver);
  player.frame_speed = 0.35;
  player.dir = player.xscale;
  player.vsp = -5;
}

static void jump_with_load(obj_player& player) {
  const bool wants_to_jump = player.input_buffer_jump > 0 && !player.key_down && !player.key_attack;
  if (!wants_to_jump || !player.can_jump || player.sprite == player.spr_swingding) return;
  player.leap(player.spr_haulingjump);
  make<obj_highjumpcloud2>(player.x, player.y);
  if (player.heavy) player.vsp = -6;
}

static double pace_of_hauling(const obj_player& player) {
  if (player.sprite != player.spr_swingding) return 0.35;
  return player.heavy ? 0.1 : 0.5;
}

static void leave_footprints(const obj_player& player) {
  const bool sets_foot_down = player.picture() == 4 || player.picture() == 10;  // of spr_haulingwalk
  if (player.grounded && player.move != 0 && sets_foot_down)
    instance_create_unique<obj_cloudeffect>(player.x, player.y + feet_below);
}

static void stand_empty_handed(obj_player& player) {
  player.state = states::normal;
  player.landAnim = false;
  player.frame = 0;
}

void obj_player::scr_player_grab() {
  move = key_left + key_right;
  if (grounded) {
    anger = 100;  // frames for which the player's face still shows the grab
    jumpstop = false;
  }
  if (sprite == spr_swingding) whirl();
  else haul();
  jump_with_load(*this);
  change_hauling();
  frame_speed = pace_of_hauling(*this);

  constexpr int shortest_whirl = 20;  // frames
  const bool may_strike = sprite != spr_swingding || swingdingendcooldown > shortest_whirl;
  if ((input_buffer_slap > 0 && may_strike) || swingdingthrow) strike();
  if (!grounded && scr_check_groundpound2(*this)) begin_piledriver(*this);
  leave_footprints(*this);
  if (grounded && key_down && !shows(spr_swingding, spr_swingdingend)) duck();
  const bool has_lost_enemy = grabbingenemy && !baddiegrabbedID.exists();
  if (has_lost_enemy) stand_empty_handed(*this);
  if (state != states::finishingblow) movespeed = std::abs(movespeed);
}

void obj_player::haul() {
  slow_down_after_turn();  // a turn in the air counts from the next frame on
  if (!grounded && move == -xscale) movespeed = 2;
  hsp = (momemtum && !grounded ? xscale : move) * movespeed + conveyor_speed();
  if (grounded) {
    gain_hauling_pace();
    if (move != 0) xscale = move;
    slow_down_after_turn();  // on the ground, a turn counts at once
  } else if (move != 0) {
    movespeed = Approach(movespeed, 6, 0.5);
    if (scr_solid(x + move, y)) movespeed = 0;
    xscale = move;
  }
  landAnim = true;
  cut_jump(20);
  if (!jumpstop && jumpAnim && scr_solid(x, y - 1)) {
    vsp = grav;
    jumpstop = true;
  }
}

void obj_player::gain_hauling_pace() {
  if (move == 0) {
    movespeed = 0;
  } else if (heavy) {
    movespeed = movespeed > 2 ? std::max(movespeed - 1, 2.0) : std::min(movespeed + 0.25, 2.0);
  } else {
    gain_pace();
    lose_pace_above(6);
  }
}

// Swings an enemy that was grabbed in full run round and round, until the speed is gone.
void obj_player::whirl() {
  if (grounded) {
    if (heavy) gain_hauling_pace();
    movespeed = Approach(movespeed, 0, 0.25);
  }
  // Most whirls end at a speed of 2, so that the player walks on. One that never has exactly this speed runs out.
  const bool is_at_walking_speed = sunk_to(movespeed, 2) && reached(movespeed, 2);
  if (sunk_to(movespeed, 0) || is_at_walking_speed) sprite = spr_haulingidle;
  ++swingdingendcooldown;
  hsp = xscale * movespeed;
  if (picture() == 0) {
    if (spinsndbuffer == 0) sound_event_one_shot_3d("event:/sfx/pep/spin", x, y);
    spinsndbuffer = 5;
  } else if (spinsndbuffer > 0) {
    --spinsndbuffer;
  }
  if (faces_wall()) swingdingthrow = true;
  for (auto& block : all_touching<obj_destructibles>(x + xscale, y)) destroy(block);
}

void obj_player::change_hauling() {
  if (grounded && shows(spr_haulingidle, spr_haulingwalk)) sprite = move != 0 ? spr_haulingwalk : spr_haulingidle;
  if (ended(spr_haulingstart)) sprite = spr_haulingidle;
  if (ended(spr_haulingjump) || (!grounded && shows(spr_haulingidle, spr_haulingwalk))) sprite = spr_haulingfall;
  if (stands() && shows(spr_haulingfall, spr_haulingjump)) sprite = spr_haulingland;
  if (ended(spr_haulingland)) sprite = spr_haulingidle;
}

void obj_player::strike() {
  input_buffer_slap = 0;
  state = states::finishingblow;
  movespeed = hsp = xscale * movespeed;  // signed from here on
  if (sprite == spr_swingding || swingdingthrow) {
    sound_event_instance_stop("event:/sfx/pep/spin");
    show(spr_swingdingend);
  } else if (key_up) {
    show(spr_uppercutfinishingblow);
  } else {
    show(chance.one_of({spr_finishingblow1, spr_finishingblow2, spr_finishingblow3, spr_finishingblow4,
                        spr_finishingblow5}));
  }
}
