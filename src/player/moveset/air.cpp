// In the air: after a jump, off a ledge, or thrown there.

#include "global.h"
#include "input/read.h"
#include "player/moveset/guns.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// The keys of this frame steer from the next one on: the speed still comes from the last frame's `move`. Recorded runs
// depend on it. With `momemtum`, the player moves on for one frame without a key.
static void steer_in_air(obj_player& player) {
  const double way = player.momemtum ? player.xscale : player.move;
  player.hsp = way * player.movespeed + player.railmovespeed * player.raildir;
  slow_down_after_turn(player);
  if (player.move != player.xscale) player.movespeed = 2;

  player.move = player.key_left + player.key_right;
  if (player.movespeed == 0) player.momemtum = false;
  if (player.scr_solid(player.x + player.hsp, player.y)) player.movespeed = 0;
  if (player.move == 0) {
    player.movespeed = 0;
    return;
  }
  player.xscale = player.move;
  gain_pace(player);
  if (player.scr_solid(player.x + player.xscale, player.y)) player.movespeed = 0;
  lose_pace_above(player, 8);
}

// ---- The takeoff -------------------------------------------------------------------------------

// The pose that repeats in the air, after that of a takeoff
static Sprite pose_after_takeoff(const obj_player& player) {
  if (player.shows(player.spr_jump, player.spr_suplexcancel, spr_player_backflip, spr_player_groundpoundjump))
    return player.spr_fall;
  if (player.sprite == spr_playerN_doublejump) return spr_playerN_doublejumpfall;
  if (player.sprite == player.spr_airdash1) return player.spr_airdash2;
  if (player.shows(player.spr_pistolshot, spr_player_pistoljump1)) return spr_player_pistoljump2;
  if (player.shows(player.spr_shotgunjump, player.spr_shotgunshoot, spr_shotgun_shootair))
    return player.spr_shotgunfall;
  if (player.sprite == spr_player_shotgunjump1) return spr_player_shotgunjump2;
  if (player.sprite == spr_player_Sjumpstart) return spr_player_Sjump;
  if (player.sprite == player.spr_stompprep) return player.spr_stomp;  // after a taunt, which has reset `stompAnim`
  return player.sprite;
}

static void go_on_from_takeoff(obj_player& player) {
  if (player.stompAnim) {
    if (player.ended(player.spr_stompprep)) player.sprite = player.spr_stomp;
  } else if (!player.jumpAnim) {
    player.sprite = pose_after_takeoff(player);
  }
}

// ---- A long fall -------------------------------------------------------------------------------
// A long fall shows two poses, one after the other. The player lands hard out of both.

constexpr int long_fall = 40, endless_fall = 80;  // frames

bool shows_long_fall(const obj_player& player) {
  return player.shows(player.spr_facestomp, player.spr_freefall);
}

static void show_long_fall(obj_player& player) {
  constexpr double fast = 5;  // slower frames of a fall don't count
  if (player.vsp < 0) player.fallinganimation = 0;
  if (player.vsp <= fast) return;
  ++player.fallinganimation;
  if (player.fallinganimation >= endless_fall) player.sprite = player.spr_freefall;
  else if (player.fallinganimation >= long_fall) player.sprite = player.spr_facestomp;
}

static void land_hard(obj_player& player) {
  player.state = states::freefallland;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  player.show(player.spr_bodyslamland);
  toss_enemies();
}

// ---- Landing, and the next jump ----------------------------------------------------------------

// A grab dash has ended at a wall, and the player falls off it.
static bool has_bumped(const obj_player& player) { return player.sprite == player.spr_suplexbump; }

static void land_on_feet(obj_player& player) {
  player.state = states::normal;
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
  const bool shoots = player.sprite == player.spr_shotgunshoot;  // this pose is shown to its end
  if (player.key_attack || shoots) player.landAnim = false;
  if (!shoots) player.frame = 0;
  if (global.pistol) player.sprite = spr_player_pistolland;
  player.jumpAnim = true;
  player.jumpstop = false;
  create_particle(player.x, player.y, Puff::landing);
}

static void jump_or_land(obj_player& player) {
  if (player.is_prankster()) cling_or_jump_again(player);
  // The next jump comes before the landing, so that a press shortly before it starts the jump at once.
  const bool wants_to_jump = player.input_buffer_jump > 0 && player.can_jump && !player.key_down && !player.key_attack;
  if (wants_to_jump && !shows_long_fall(player)) {
    player.jump_off();
    player.stompAnim = false;
  }
  // With dash held, a run or the pogo stick takes over at the end of the script.
  const bool leaves_it_to_dash = player.key_attack && !has_bumped(player);
  if (player.stands() && !leaves_it_to_dash) land_on_feet(player);
}

// ---- Attacks -----------------------------------------------------------------------------------

static void begin_slam(obj_player& player) {
  player.state = states::freefall;
  player.input_buffer_slap = 0;
  if (player.shotgunAnim) return shoot_down(player);
  player.pistolanim = {};
  player.show(player.spr_bodyslamstart);
  player.vsp = -6;
}

static void attack_in_air(obj_player& player) {
  // After a bump, an uppercut is possible at once, but the next grab dash only after the landing.
  const bool may_attack = player.key_up || !has_bumped(player);
  if (may_attack) attack(player, {.dash = player.spr_suplexdashjumpstart, .speed = 5, .uppercut = -10});
  shoot_gun(player, states::jump);
  const bool fires_older_revolver = player.shoot && player.key_slap2 && !player.shotgunAnim;
  if (fires_older_revolver) fire_older_revolver(player);
}

// ---- The frame ---------------------------------------------------------------------------------

// Several rules can apply in one frame. A later one replaces the state and the pose that an earlier one has chosen: a
// press of slap counts more than a landing, and a gap without headroom more than all else.
void obj_player::scr_player_jump() {
  landAnim = true;  // the landing will be shown
  remember_taunt(*this);
  steer_in_air(*this);
  if (ladderbuffer > 0) --ladderbuffer;  // twice as fast as in other states: each step counts it down, too
  cut_jump(20);
  const bool takes_off = jumpAnim;
  if (!takes_off) stop_at_ceiling(*this);

  jump_or_land(*this);
  show_long_fall(*this);
  go_on_from_takeoff(*this);
  if (scr_check_groundpound(*this)) begin_slam(*this);
  frame_speed = sprite == spr_player_suplexcancel ? 0.4 : 0.35;
  if (grounded && shows_long_fall(*this)) land_hard(*this);
  attack_in_air(*this);

  const bool lands_running = key_attack && grounded && fallinganimation < long_fall;
  if (is_chef() && lands_running) break_into_run(*this);
  if (is_prankster()) use_pogo(*this);
  if (at_last_frame()) jumpAnim = false;
  scr_dotaunt(*this);
  keep_showing_shot(*this);
  if (ended(spr_shotgunshoot)) sprite = spr_shotgunfall;
  if (is_stuck()) duck();
}
