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

static void jump_long(obj_player& player) {
  player.input_buffer_jump = 0;
  player.state = states::mach2;
  player.show(player.spr_longjump);
  scr_event_soundeffect(player.rollgetupsnd, player.x, player.y);
  player.puff(Puff::dash);
  player.vsp = player.jump_speed;
  player.jumpstop = false;
}

static void slip(obj_player& player) {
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
  const bool breaks = player.touching<obj_destructibles>(next, player.y);
  const bool from_air = !player.grounded && player.wall_at(next, player.y) && !breaks;
  const bool from_slope = player.grounded && player.scr_slope() &&
                          player.wall_at(player.x + sign(player.hsp), player.y - 16) && !breaks &&
                          !player.touching<obj_metalblock>(next, player.y);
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

// Pushing back ends the dash, and also a move that has just begun out of it.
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

// Several rules can apply in one frame. A later one replaces the state and the pose that an earlier one has chosen: a
// wall counts more than a slip, and pushing back more than all else.
void obj_player::scr_player_handstandjump() {
  landAnim = false;
  hsp = xscale * movespeed;
  move = key_left + key_right;
  momemtum = true;
  dir = xscale;
  gain_speed_in_dash(*this);
  cut_jump(20);

  if (input_buffer_jump > 0 && can_jump && !key_down) jump_long(*this);
  if (!grounded && shows(spr_suplexdash, spr_pistolshot)) show(spr_suplexdashjumpstart);
  end_dash(*this);
  if (ended(spr_suplexdashjumpstart)) sprite = spr_suplexdashjump;
  if (key_down && grounded) slip(*this);
  climb_from_dash(*this);
  dash_into_wall(*this);
  if (grounded && movespeed > 5)
    if (auto* cloud = instance_create_unique<obj_slidecloud>(x, y)) cloud->scale_x = xscale;
  frame_speed = 0.35;

  if (move != 0 && move != xscale) break_off_dash(*this);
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

static void gain_hauling_pace(obj_player& player) {
  if (player.move == 0) {
    player.movespeed = 0;
  } else if (player.heavy) {
    player.movespeed =
        player.movespeed > 2 ? std::max(player.movespeed - 1, 2.0) : std::min(player.movespeed + 0.25, 2.0);
  } else {
    player.gain_pace();
    player.lose_pace_above(6);
  }
}

// Swings an enemy that was grabbed in full run round and round, until the speed is gone.
static void whirl(obj_player& player) {
  if (player.grounded) {
    if (player.heavy) gain_hauling_pace(player);
    player.movespeed = Approach(player.movespeed, 0, 0.25);
  }
  // Most whirls end at a speed of 2, so that the player walks on. One that never has exactly this speed runs out.
  const bool is_at_walking_speed = sunk_to(player.movespeed, 2) && reached(player.movespeed, 2);
  if (sunk_to(player.movespeed, 0) || is_at_walking_speed) player.sprite = player.spr_haulingidle;
  ++player.swingdingendcooldown;
  player.hsp = player.xscale * player.movespeed;
  if (player.picture() == 0) {
    if (player.spinsndbuffer == 0) sound_event_one_shot_3d("event:/sfx/pep/spin", player.x, player.y);
    player.spinsndbuffer = 5;
  } else if (player.spinsndbuffer > 0) {
    --player.spinsndbuffer;
  }
  if (player.faces_wall()) player.swingdingthrow = true;
  for (auto& block : player.all_touching<obj_destructibles>(player.x + player.xscale, player.y)) destroy(block);
}

static void haul_on_ground(obj_player& player) {
  player.hsp = player.move * player.movespeed + player.conveyor_speed();
  gain_hauling_pace(player);
  if (player.move != 0) player.xscale = player.move;
  player.slow_down_after_turn();  // a turn counts at once
}

static void haul_in_air(obj_player& player) {
  if (player.move == -player.xscale) player.movespeed = 2;
  player.hsp = (player.momemtum ? player.xscale : player.move) * player.movespeed + player.conveyor_speed();
  if (player.move == 0) return;
  player.movespeed = Approach(player.movespeed, 6, 0.5);
  if (player.scr_solid(player.x + player.move, player.y)) player.movespeed = 0;
  player.xscale = player.move;  // this turn slows him down from the next frame on
}

// Walks and jumps with a load.
static void haul(obj_player& player) {
  player.slow_down_after_turn();
  if (player.grounded) haul_on_ground(player);
  else haul_in_air(player);
  player.landAnim = true;
  player.cut_jump(20);
  if (!player.jumpstop && player.jumpAnim && player.scr_solid(player.x, player.y - 1)) {  // at a ceiling
    player.vsp = player.grav;
    player.jumpstop = true;
  }
}

static void change_hauling(obj_player& player) {
  const bool stands_or_walks = player.shows(player.spr_haulingidle, player.spr_haulingwalk);
  if (player.grounded && stands_or_walks)
    player.sprite = player.move != 0 ? player.spr_haulingwalk : player.spr_haulingidle;
  if (player.ended(player.spr_haulingstart)) player.sprite = player.spr_haulingidle;
  const bool walks_off_edge =
      !player.grounded && player.shows(player.spr_haulingidle, player.spr_haulingwalk);
  if (player.ended(player.spr_haulingjump) || walks_off_edge) player.sprite = player.spr_haulingfall;
  if (player.stands() && player.shows(player.spr_haulingfall, player.spr_haulingjump))
    player.sprite = player.spr_haulingland;
  if (player.ended(player.spr_haulingland)) player.sprite = player.spr_haulingidle;
}

static void strike(obj_player& player) {
  player.input_buffer_slap = 0;
  player.state = states::finishingblow;
  player.movespeed = player.hsp = player.xscale * player.movespeed;  // signed from here on
  if (player.sprite == player.spr_swingding || player.swingdingthrow) {
    sound_event_instance_stop("event:/sfx/pep/spin");
    player.show(player.spr_swingdingend);
  } else if (player.key_up) {
    player.show(player.spr_uppercutfinishingblow);
  } else {
    player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                               player.spr_finishingblow4, player.spr_finishingblow5}));
  }
}

void obj_player::scr_player_grab() {
  move = key_left + key_right;
  if (grounded) {
    anger = 100;  // frames for which the player's face still shows the grab
    jumpstop = false;
  }
  if (sprite == spr_swingding) whirl(*this);
  else haul(*this);
  jump_with_load(*this);
  change_hauling(*this);
  frame_speed = pace_of_hauling(*this);

  // Each of these can end the hauling. If several do, the last one counts.
  constexpr int shortest_whirl = 20;  // frames
  const bool may_strike = sprite != spr_swingding || swingdingendcooldown > shortest_whirl;
  if ((input_buffer_slap > 0 && may_strike) || swingdingthrow) strike(*this);
  if (!grounded && scr_check_groundpound2(*this)) begin_piledriver(*this);
  leave_footprints(*this);
  if (grounded && key_down && !shows(spr_swingding, spr_swingdingend)) duck();
  const bool has_lost_enemy = grabbingenemy && !baddiegrabbedID.exists();
  if (has_lost_enemy) stand_empty_handed(*this);
  if (state != states::finishingblow) movespeed = std::abs(movespeed);
}
