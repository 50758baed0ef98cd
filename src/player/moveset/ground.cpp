// On foot: standing, walking, and what starts from there.

#include "frame/marks.h"
#include "global.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/strip.h"
#include "player/moveset/breakdance.h"
#include "player/moveset/guns.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Poses -------------------------------------------------------------------------------------

// A landing, the end of a skid or the shotgun decides the pose, whatever the player does.
static bool keeps_pose(const obj_player& player) {
  return player.landAnim || player.machslideAnim || player.shotgunAnim;
}

// The same mood, for a player who stands and for one who walks
struct PosesOnFoot {
  Sprite standing, walking;
};

static bool hears_jukebox() { return current_room() == "tower_soundtest" && global.jukebox_plays; }

static PosesOnFoot usual_poses(const obj_player& player) {
  if (hears_jukebox()) return {spr_pepdance, spr_pepdance};
  if (global.pistol) return {spr_player_pistolidle, spr_player_pistolwalk};
  const bool is_cold = global.leveltosave == "freezer" && !global.noisejetpack;
  return {is_cold ? spr_player_freezeridle : player.spr_idle, player.spr_move};
}

static PosesOnFoot poses_in_fight_or_combo(const obj_player& player) {
  const auto* fight = first<Fight>();
  const auto mood = fight ? fight->mood : Fight::calm;
  const bool is_tense = mood == Fight::tense || (global.combo >= 25 && global.combo < 50);
  const bool is_furious = mood == Fight::furious || global.combo >= 50;
  if (is_tense || global.noisejetpack) return {player.spr_3hpidle, player.spr_3hpwalk};
  if (is_furious) return {player.spr_rageidle, player.spr_ragemove};
  return usual_poses(player);
}

// What the player does counts more than the clock, and the clock more than a fight.
static PosesOnFoot poses_on_foot(const obj_player& player) {
  if (player.shoot) return {spr_player_pistolidle, player.spr_pistolwalk};
  if (dances(player)) return {player.spr_breakdance, player.spr_breakdance};
  const bool clock_runs = !exists<SecretRoom>();
  const bool time_is_up = clock_runs && global.fill <= 0;
  if (time_is_up) return {player.spr_hurtidle, player.spr_hurtwalk};
  PosesOnFoot poses = poses_in_fight_or_combo(player);
  if (clock_runs && global.panic) poses.standing = player.spr_panic;
  return poses;
}

static Sprite pose_with_shotgun(const obj_player& player) {
  return player.move != 0 ? player.spr_shotgunwalk : player.spr_shotgunidle;
}

// ---- Walking -----------------------------------------------------------------------------------

static constexpr int frames_until_step = 12;

static void leave_footsteps(obj_player& player) {
  if (player.steppybuffer > 0) {
    --player.steppybuffer;
    return;
  }
  if (player.shows(player.spr_breakdance, spr_pepdance)) return;
  player.steppybuffer = frames_until_step;
  create_particle(player.x, player.y + feet_below, Puff::step);
  const auto* floor = player.touching<Strip>();
  sound_event_one_shot_3d(floor ? floor->footstep : "event:/sfx/pep/step", player.x, player.y);
}

static bool walks_into_wall(const obj_player& player) {
  const bool stands_still = player.hsp == 0;  // as in the first frame of a walk
  const double ahead = stands_still ? player.x : player.x + player.move;
  return player.scr_solid(ahead, player.y) && !player.can_step_to(ahead) &&
         !player.touching<obj_slope>(ahead, player.y) && !player.scr_slope();
}

static void walk(obj_player& player) {
  player.xscale = player.move;
  gain_pace(player);
  player.frame_speed = frame_speed_of_steps(player.movespeed);
  if (walks_into_wall(player)) player.movespeed = 0;
  if (!keeps_pose(player)) {
    player.sprite = poses_on_foot(player).walking;
    player.idle = 0;
    player.facehurt = false;
  }
  if (player.stands()) leave_footsteps(player);
}

// ---- Waiting -----------------------------------------------------------------------------------

// Begins a joke, or ends the one that is shown.
static void joke(obj_player& player) {
  const Sprite jokes[] = {player.spr_idle1, player.spr_idle2, player.spr_idle3,
                          player.spr_idle4, player.spr_idle5, player.spr_idle6};
  const bool is_joking = std::ranges::count(jokes, Sprite(player.sprite)) > 0 ||
                         player.shows(spr_player_idlevomit, spr_player_idlevomitblood);
  const bool pose_has_ended = player.sprite != usual_poses(player).standing && player.at_last_frame();
  if (player.ended(spr_player_idle6)) {  // the player has tasted his sauce, and is sick
    player.show(chance.one_in(4) ? spr_player_idlevomitblood : spr_player_idlevomit);
  } else if (pose_has_ended) {
    player.facehurt = false;
    player.idle = 0;
  } else if (!global.pistol && !is_joking) {
    if (chance_of_sound.whole(0, 100) <= 25) sound_event_one_shot_3d("event:/sfx/voice/myea", player.x, player.y);
    const int number = static_cast<int>(chance.real(0, 100) / 16);  // 0 to 6: the last joke comes a little more often
    player.show(jokes[std::min(number, 5)]);
  }
}

// The player has fallen on his face. He gets up, and rubs it until he walks or gets bored.
static void rub_face(obj_player& player) {
  player.windingAnim = 0;
  const bool still_gets_up = player.sprite == player.spr_facehurtup && !player.at_last_frame();
  if (dances(player)) player.sprite = player.spr_breakdance;
  else if (!still_gets_up) player.sprite = player.spr_facehurt;
}

static void pant(obj_player& player) {
  player.idle = 0;
  --player.windingAnim;
  player.sprite = dances(player) ? player.spr_breakdance : player.spr_winding;
}

// A player who waits gets bored, and jokes. Before that, he rubs a face that he has fallen on, or pants after a run
// of more than `tiring_run` frames: one frame for each above that.
static void pass_the_time(obj_player& player) {
  constexpr int bored = 150, longest_wait = 400, tiring_run = 1800;  // frames
  if (player.idle < longest_wait && !dances(player)) ++player.idle;
  if (hears_jukebox()) player.idle = 0;  // nobody gets bored there
  const bool is_tired = player.windingAnim >= tiring_run && player.anger <= 0 && !player.shoot;
  if (player.idle >= bored && !dances(player)) joke(player);
  else if (player.facehurt) rub_face(player);
  else if (is_tired) pant(player);
  else player.sprite = poses_on_foot(player).standing;
}

static void stand_idle(obj_player& player) {
  player.steppybuffer = frames_until_step;
  player.movespeed = 0;
  if (!keeps_pose(player)) pass_the_time(player);
  player.frame_speed = player.sprite == player.spr_breakdance ? player.breakdance_speed : 0.35;
}

// ---- Poses that play once ----------------------------------------------------------------------

static void show_landing(obj_player& player) {
  const bool shows_own_landing = player.shows(spr_player_mortland, spr_player_pistolland);  // with hen or revolver
  if (player.shotgunAnim) {
    player.sprite = player.spr_shotgunland;
  } else if (!shows_own_landing) {
    player.sprite = player.move != 0 ? player.spr_land2 : player.spr_land;
    if (player.move == 0) player.movespeed = 0;
  }
  if (!player.at_last_frame()) return;

  player.landAnim = false;
  if (player.shotgunAnim) player.show(pose_with_shotgun(player));
  else if (player.sprite == spr_player_mortland) player.show(spr_player_mortidle);
  else if (player.sprite == spr_player_pistolland) player.sprite = usual_poses(player).standing;
  else if (player.move != 0) player.show(usual_poses(player).walking);
}

// Goes on from the end of a landing, a skid or a shot.
static void end_poses(obj_player& player) {
  if (player.machslideAnim) player.sprite = player.spr_machslideend;
  if (player.ended(player.spr_machslideend)) {
    player.machslideAnim = false;
    player.sprite = player.shotgunAnim ? player.spr_shotgunidle : usual_poses(player).standing;
  }
  if (player.ended(player.spr_shotgunshoot)) player.sprite = player.spr_shotgunidle;
  if (player.ended(player.spr_pistolshot)) player.sprite = usual_poses(player).standing;
}

// Shows a pose that counts more than what the player does (see `keeps_pose`), and ends it in time.
static void show_kept_pose(obj_player& player) {
  const bool holds_shotgun = player.shotgunAnim && player.sprite != player.spr_shotgunshoot && !player.machslideAnim;
  if (player.landAnim) show_landing(player);
  else if (holds_shotgun) player.sprite = pose_with_shotgun(player);
  end_poses(player);
}

// ---- What starts on foot -----------------------------------------------------------------------

static void begin_fall(obj_player& player) {
  player.state = states::jump;
  const bool shoots = player.sprite == player.spr_shotgunshoot;  // this pose is shown to its end
  player.jumpAnim = shoots;
  if (shoots) return;
  const Sprite without_shotgun = global.pistol ? spr_player_pistoljump2 : player.spr_fall;
  player.show(player.shotgunAnim ? player.spr_shotgunfall : without_shotgun);
}

static bool wants_to_jump(const obj_player& player) {
  // With dash held, a run begins, and makes the jump.
  const bool remembers_jump = player.input_buffer_jump > 0 && !player.key_attack && player.vsp > 0;
  return player.grounded && !player.key_down && (player.key_jump || remembers_jump);
}

// No run begins at a wall. On an ice slope, the wall may be some pixels off.
static void start_run(obj_player& player) {
  const bool icy_wall = player.touching<obj_iceblockslope>(player.x, player.y + 1) &&
                        player.touching<obj_solid>(player.x + 5 * player.xscale, player.y);
  if (icy_wall || player.touching<obj_solid>(player.x + player.xscale, player.y)) return;
  break_into_run(player);
}

// ---- The frame ---------------------------------------------------------------------------------

void obj_player::scr_player_normal() {
  skateboarding = momemtum = jumpstop = false;
  move = key_left + key_right;
  slow_down_after_turn(*this);
  remember_taunt(*this);
  dance_while_taunt_is_held(*this);
  hsp = move * movespeed + ride_conveyor();
  if (move != 0) walk(*this);
  else stand_idle(*this);
  lose_pace_above(*this, 8);
  show_kept_pose(*this);

  // Several moves can begin in one frame. Each sets its speeds and plays its sounds, and the last one decides the state
  // and the pose: a jump with dash held rises, and is a run.
  if (wants_to_jump(*this)) {
    state = states::jump;
    jump_off();
  }
  if ((grounded && key_down) || is_stuck()) duck();
  if (!grounded && !key_jump) begin_fall(*this);
  shoot_gun(*this, states::normal);
  attack(*this, {.dash = spr_suplexdash, .speed = 8, .uppercut = -14});
  if (is_chef() && key_attack && state != states::handstandjump) start_run(*this);
  if (is_prankster()) use_pogo(*this);
  scr_dotaunt(*this);
  keep_showing_shot(*this);
}
