// The run, while dash is held: mach 2 up to 12 pixels a frame, mach 3 up to 20. What a run breaks and kills follows
// from its state alone; walls.cpp says what it does at a wall.
// Several moves can begin in one frame, in the order of the script. Each sets its speeds and plays its sounds, and the
// last one decides the state and the pose.
// In the frame in which a jump begins, the player is still `grounded`, but no longer `stands()`.

#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "player/core/effects.h"
#include "player/moveset/guns.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Mach 2 and mach 3 -------------------------------------------------------------------------

// The longer the run, the longer the player pants afterwards.
static void tire(obj_player& player) {
  constexpr int most = 2000;  // frames
  if (player.windingAnim < most) ++player.windingAnim;
}

static void jump_in_run(obj_player& player, Sprite pose) {
  const bool wants_to_jump = player.input_buffer_jump > 0 && player.can_jump;
  const bool turns = player.move == -player.xscale;
  if (!wants_to_jump || turns) return;
  player.puff(Puff::dash);
  player.leap(pose);
}

static void begin_roll(obj_player& player) {
  player.state = states::tumble;
  player.puff(Puff::dash);
  player.flash = false;
  player.vsp = 10;
  player.show(player.grounded ? player.spr_machroll : player.spr_mach2jump);
}

// A skid stops the player, and a boost turns him round. skid.cpp has what follows.
static void begin_machslide(obj_player& player, Sprite pose, const char* sound) {
  player.state = states::machslide;
  player.show(pose);
  sound_event_one_shot_3d(sound, player.x, player.y);
}
static void begin_skid(obj_player& player) {
  begin_machslide(player, player.spr_machslidestart, "event:/sfx/pep/break");
}
static void begin_boost(obj_player& player, Sprite pose) {
  begin_machslide(player, pose, "event:/sfx/pep/machslideboost");
}

static void attack_in_run(obj_player& player) {
  attack(player, {.dash = player.spr_suplexdash, .speed = std::max(player.movespeed, 5.0), .uppercut = -10});
}

// ---- Mach 2 ------------------------------------------------------------------------------------

// The fists strike in turns, at enemies that are run over.
static void swing_fists(obj_player& player) {
  if (player.machpunchAnim) {
    player.sprite = player.punch ? player.spr_machpunch2 : player.spr_machpunch1;
    const bool blow_is_over = reached(player.frame, 4);
    if (blow_is_over) {
      player.punch = !player.punch;
      player.machpunchAnim = false;
    }
  } else if (!player.shows(player.spr_mach, player.spr_mach1, player.spr_mach4, player.spr_rollgetup,
                           player.spr_suplexdash, player.spr_taunt, player.spr_Sjumpcancelstart)) {
    player.sprite = player.spr_mach;
  }
}

static void run_up_to_mach3(obj_player& player) {
  if (player.scr_slope() && player.hsp != 0 && player.movespeed > 8) player.scr_player_addslopemomentum(0.1, 0.2);
  if (!reached(player.movespeed, mach3_begins)) player.movespeed += 0.1;
  const bool stays_at_mach2 = player.skateboarding || player.sprite == player.spr_suplexdash;
  if (!reached(std::abs(player.hsp), mach3_begins) || stays_at_mach2) return;
  player.state = states::mach3;
  player.flash = true;
  if (player.sprite != player.spr_rollgetup) player.sprite = player.spr_mach4;
  player.puff(Puff::dash);
}

static bool pose_before_run_is_over(const obj_player& player) {
  const bool has_got_up = player.ended(player.spr_rollgetup) || player.ended(spr_player_rampjump);
  return (player.grounded && has_got_up) || player.ended(player.spr_suplexdash);
}

// A player in the air who shows any other pose begins to leap.
static bool keeps_pose_in_air(const obj_player& player) {
  return player.shows(player.spr_secondjump2, player.spr_clownjump, player.spr_clownfall, player.spr_mach2jump,
                      player.spr_walljumpstart, player.spr_walljumpend, player.spr_taunt, player.spr_Sjumpcancelstart,
                      player.spr_longjump, player.spr_longjumpend);
}

// Replaces the pose of a leap by the one that repeats in the air.
static void go_on_from_leap(obj_player& player) {
  const Sprite leaps[][2] = {{player.spr_secondjump1, player.spr_secondjump2},
                             {player.spr_walljumpstart, player.spr_walljumpend},
                             {player.spr_longjump, player.spr_longjumpend}};
  for (const auto& [leap, flight] : leaps)
    if (player.ended(leap)) player.sprite = flight;
  if (!player.grounded && player.ended(player.spr_clownjump)) player.sprite = player.spr_clownfall;
}

static double frame_speed_at_mach2(const obj_player& player) {
  const bool plays_evenly =
      player.shows(player.spr_rollgetup, player.spr_longjump, player.spr_longjumpend, player.spr_suplexdash);
  return plays_evenly ? 0.4 : std::abs(player.movespeed) / 15;
}

// The clown's skateboard runs by itself until his time is over, and turns round at a wall.
static void ride_skateboard(obj_player& player) {
  --player.clowntimer;
  if (player.clowntimer <= 0) {
    player.state = states::normal;
    make<obj_genericpoofeffect>(player.x, player.y);
  }
  player.frame_speed = frame_speed_at_mach2(player);
  if (player.grounded && player.sprite != player.spr_clownjump) player.sprite = player.spr_clown;
  if (runs_into_wall(player, player.facing())) player.xscale = -player.xscale;
}

// A fast player skids before he stops or turns, a slow one does so at once.
static constexpr double skids_from = 8;  // pixels a frame

static void stop_run(obj_player& player) {
  if (reached(player.movespeed, skids_from)) begin_skid(player);
  else player.state = states::normal;
}

static void turn_run(obj_player& player) {
  if (reached(player.movespeed, skids_from)) return begin_boost(player, player.spr_machslideboost);
  player.xscale = -player.xscale;
  player.movespeed = 6;
}

// What only a player on foot does at mach 2
static void run_on_foot(obj_player& player) {
  if (player.key_down && !player.touching<obj_dashpad>()) begin_roll(player);
  if (!player.key_attack && player.stands()) stop_run(player);
  if (player.move == -player.xscale && player.stands()) turn_run(player);
  player.frame_speed = frame_speed_at_mach2(player);
  scr_dotaunt(player);
  const bool meets_wall = player.state != states::machslide && runs_into_wall(player, player.facing());
  if (meets_wall && !player.step_up()) player.splat();
  attack_in_run(player);
  shoot_gun(player, states::mach2);
}

void obj_player::scr_player_mach2() {
  tire(*this);
  hsp = xscale * movespeed + ride_conveyor();
  move = key_left + key_right;
  cut_jump(20);
  if (stands()) jumpstop = false;
  if (sprite != spr_clownjump) jump_in_run(*this, skateboarding ? spr_clownjump : spr_secondjump1);
  if (stands()) swing_fists(*this);
  if (ended(spr_mach1)) sprite = spr_mach;

  if (grounded) run_up_to_mach3(*this);
  else machpunchAnim = false;
  try_to_climb(*this, Pace::mach2);
  leave_cloud(obj_dashcloud::kind);
  if (pose_before_run_is_over(*this)) sprite = spr_mach;
  if (!grounded && !keeps_pose_in_air(*this)) sprite = skateboarding ? spr_clownfall : spr_secondjump1;
  go_on_from_leap(*this);

  if (skateboarding) ride_skateboard(*this);
  else run_on_foot(*this);
  if (state != states::mach2) sound_event_instance_stop(rollgetupsnd);
}

// ---- Mach 3 ------------------------------------------------------------------------------------

// Once it has been crazy, a run gains speed more quickly.
static void gain_speed_at_mach3(obj_player& player) {
  constexpr double slopes_help_from = 10, slopes_help_to = 18;
  const bool slope_helps = player.movespeed > slopes_help_from && !reached(player.movespeed, slopes_help_to);
  if (player.scr_slope() && player.hsp != 0 && slope_helps) player.scr_player_addslopemomentum(0.1, 0.2);
  constexpr double top_speed = 20;
  if (player.move == player.xscale && !reached(player.movespeed, top_speed))
    player.movespeed += player.mach4mode ? 0.1 : 0.025;
}

// Whether the pose of the run follows: after a landing or a pose that plays once.
static bool pose_at_mach3_is_over(const obj_player& player) {
  const bool pose_has_ended = player.ended(player.spr_mach3jump) || player.ended(player.spr_rollgetup) ||
                              player.ended(player.spr_mach3hit) || player.ended(player.spr_dashpadmach);
  const bool has_landed = (player.grounded && player.sprite == player.spr_Sjumpcancel) ||
                          (player.stands() && player.sprite == player.spr_mach2jump);
  return pose_has_ended || has_landed;
}

// The crazy run is the fastest part of mach 3, and has a pose of its own.
static void begin_or_end_crazy_run(obj_player& player) {
  constexpr double crazy_above = 16;
  const bool is_crazy = !sunk_to(player.movespeed, crazy_above);
  const bool keeps_pose = player.shows(player.spr_crazyrun, player.spr_Sjumpcancelstart, player.spr_taunt);
  if (is_crazy && !keeps_pose) {
    player.mach4mode = player.flash = true;
    player.sprite = player.spr_crazyrun;
  } else if (!is_crazy && player.sprite == player.spr_crazyrun) {
    player.sprite = player.spr_mach4;
  }
}

static void stop_or_turn_at_mach3(obj_player& player) {
  if (player.launched() || !player.stands()) return;
  if (!player.key_attack) begin_skid(player);
  if (player.move == -player.xscale) begin_boost(player, player.spr_mach3boost);
}

static void hit_wall_at_mach3(obj_player& player) {
  const double beside = player.x + sign(player.hsp);
  const bool wall_breaks =
      player.touching<obj_mach3solid>(beside, player.y) || player.touching<obj_metalblock>(beside, player.y);
  if (!wall_breaks && !player.step_up()) player.crash(/*speed=*/6, /*rise=*/6);
}

static void run_at_mach3(obj_player& player) {
  tire(player);
  player.hsp = player.xscale * player.movespeed + player.ride_conveyor();
  if (player.launched()) --player.launch_buffer;
  if (player.grounded) gain_speed_at_mach3(player);
  player.momemtum = true;
  player.move = player.key_left + player.key_right;
  if (player.sprite == player.spr_crazyrun) leave_flames(player, 10);
  player.cut_jump(20);
  if (player.stands()) player.jumpstop = false;
  if (player.sprite != player.spr_mach3jump) jump_in_run(player, player.spr_mach3jump);
  if (pose_at_mach3_is_over(player)) player.sprite = player.spr_mach4;
  begin_or_end_crazy_run(player);
  if (player.sprite == player.spr_crazyrun) keep_effect<obj_crazyrunothereffect>(player, player.crazyruneffectid);

  // After a dash pad, the player can begin no other move until its pose has ended.
  const bool is_free = player.sprite != player.spr_dashpadmach;
  if (is_free) {
    stop_or_turn_at_mach3(player);
    if (player.key_down) begin_roll(player);
  }
  try_to_climb(player, Pace::mach3);
  if (is_free) {
    attack_in_run(player);
    shoot_gun(player, states::mach3);
  }
  if (runs_into_wall(player, sign(player.hsp))) hit_wall_at_mach3(player);
}

static bool can_charge_super_jump(const obj_player& player) {
  const bool is_free = player.state == states::mach3 && player.sprite != player.spr_dashpadmach;
  return is_free && player.stands() && !player.touching<obj_dashpad>();
}

static void charge_super_jump(obj_player& player) {
  player.state = states::Sjumpprep;
  player.show(player.spr_superjumpprep);
  player.hsp = 0;
}

void obj_player::scr_player_mach3() {
  if (is_prankster()) fly(*this);
  else run_at_mach3(*this);
  if (!is_chained()) leave_cloud(obj_superdashcloud::kind, spr_watereffect);
  scr_dotaunt(*this);
  keep_effect<obj_chargeeffect>(*this, chargeeffectid);
  frame_speed = sprite == spr_crazyrun ? 0.75 : 0.4;
  if (scr_check_superjump(*this) && can_charge_super_jump(*this)) charge_super_jump(*this);
}
