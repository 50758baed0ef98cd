// On foot: standing, walking, and what starts from there.

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/piece.h"
#include "player/moveset/breakdance.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Walking and waiting -----------------------------------------------------------------------

// A landing, the end of a skid or the shotgun decides the pose, whatever the player does.
static bool keeps_pose(const obj_player& player) {
  return player.landAnim || player.machslideAnim || player.shotgunAnim;
}

static constexpr bool standing = false, walking = true;  // for the poses that have two versions

static Sprite usual_pose(const obj_player& player, bool walks) {
  if (current_room() == "tower_soundtest" && global.jukebox_plays) return spr_pepdance;
  if (global.pistol) return walks ? spr_player_pistolwalk : spr_player_pistolidle;
  if (global.leveltosave == "freezer" && !global.noisejetpack && !walks) return spr_player_freezeridle;
  return walks ? player.spr_move : player.spr_idle;
}

// The pose for the player's mood. The first rule that applies counts: first what he does, then how he is, then how the
// fight goes, and at last the room.
static Sprite pose_on_foot(const obj_player& player, bool walks) {
  if (player.shoot) return walks ? player.spr_pistolwalk : spr_player_pistolidle;
  if (dances(player)) return player.spr_breakdance;

  const bool clock_runs = !exists<SecretRoom>();
  if (clock_runs && global.fill <= 0) return walks ? player.spr_hurtwalk : player.spr_hurtidle;  // time is up
  if (clock_runs && global.panic && !walks) return player.spr_panic;

  const auto* fight = first<Fight>();
  const auto mood = fight ? fight->mood : Fight::calm;
  const bool always_tense = global.noisejetpack;
  const bool tense = (global.combo >= 25 && global.combo < 50) || mood == Fight::tense;
  const bool furious = global.combo >= 50 || mood == Fight::furious;
  if (always_tense || tense) return walks ? player.spr_3hpwalk : player.spr_3hpidle;
  if (furious) return walks ? player.spr_ragemove : player.spr_rageidle;
  return usual_pose(player, walks);
}

static void leave_footsteps(obj_player& player) {
  if (player.steppybuffer > 0) {
    --player.steppybuffer;
    return;
  }
  if (player.shows(player.spr_breakdance, spr_pepdance)) return;
  player.steppybuffer = 12;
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
  player.frame_speed = pace_of_steps(player.movespeed);
  if (walks_into_wall(player)) player.movespeed = 0;
  if (!keeps_pose(player)) {
    player.sprite = pose_on_foot(player, walking);
    player.idle = 0;
    player.facehurt = false;
  }
  if (player.stands()) leave_footsteps(player);
}

// Begins a joke, or ends the one that is shown.
static void joke(obj_player& player) {
  const Sprite jokes[] = {player.spr_idle1, player.spr_idle2, player.spr_idle3,
                          player.spr_idle4, player.spr_idle5, player.spr_idle6};
  const bool is_joking = std::ranges::count(jokes, Sprite(player.sprite)) > 0 ||
                         player.shows(spr_player_idlevomit, spr_player_idlevomitblood);
  const bool pose_has_ended = player.sprite != usual_pose(player, standing) && player.at_last_frame();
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

// A player who waits gets bored, and jokes. Before that, he rubs a face that he has fallen on, or pants after a long
// run, for as many frames as it was longer than `tiring_run`.
static void pass_the_time(obj_player& player) {
  constexpr int bored = 150, longest_wait = 400, tiring_run = 1800;  // frames
  if (player.idle < longest_wait && !dances(player)) ++player.idle;
  if (usual_pose(player, standing) == spr_pepdance) player.idle = 0;  // nobody gets bored at the jukebox
  const bool is_tired = player.windingAnim >= tiring_run && player.anger <= 0 && !player.shoot;
  if (player.idle >= bored && !dances(player)) joke(player);
  else if (player.facehurt) rub_face(player);
  else if (is_tired) pant(player);
  else player.sprite = pose_on_foot(player, standing);
}

static void stand_idle(obj_player& player) {
  player.steppybuffer = 12;
  player.movespeed = 0;
  if (!keeps_pose(player)) pass_the_time(player);
  player.frame_speed = player.sprite == player.spr_breakdance ? player.breakdance_speed : 0.35;
}

// ---- Poses that play once ----------------------------------------------------------------------

static void show_landing(obj_player& player) {
  if (player.shotgunAnim) {
    player.sprite = player.spr_shotgunland;
  } else if (!player.shows(spr_player_mortland, spr_player_pistolland)) {  // these two were shown by what has landed
    player.sprite = player.move != 0 ? player.spr_land2 : player.spr_land;
    if (player.move == 0) player.movespeed = 0;
  }
  if (!player.at_last_frame()) return;

  player.landAnim = false;
  if (player.shotgunAnim) player.show(player.move != 0 ? player.spr_shotgunwalk : player.spr_shotgunidle);
  else if (player.sprite == spr_player_mortland) player.show(spr_player_mortidle);
  else if (player.sprite == spr_player_pistolland) player.sprite = usual_pose(player, standing);
  else if (player.move != 0) player.show(usual_pose(player, walking));
}

// Goes on from the end of a landing, a skid or a shot.
static void end_poses(obj_player& player) {
  if (player.machslideAnim) player.sprite = player.spr_machslideend;
  if (player.ended(player.spr_machslideend)) {
    player.machslideAnim = false;
    player.sprite = player.shotgunAnim ? player.spr_shotgunidle : usual_pose(player, standing);
  }
  if (player.ended(player.spr_shotgunshoot)) player.sprite = player.spr_shotgunidle;
  if (player.ended(player.spr_pistolshot)) player.sprite = usual_pose(player, standing);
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
  player.state = states::mach2;
  player.show(player.spr_mach1);
  player.movespeed = std::max(player.movespeed, 6.0);
}

// Shows what `keeps_pose` has spared: a landing, the shotgun, and the ends of such poses.
static void show_kept_pose(obj_player& player) {
  const bool holds_shotgun = player.shotgunAnim && player.sprite != player.spr_shotgunshoot && !player.machslideAnim;
  if (player.landAnim) show_landing(player);
  else if (holds_shotgun) player.sprite = player.move != 0 ? player.spr_shotgunwalk : player.spr_shotgunidle;
  end_poses(player);
}

void obj_player::scr_player_normal() {
  skateboarding = momemtum = jumpstop = false;
  move = key_left + key_right;
  slow_down_after_turn(*this);
  remember_taunt(*this);
  go_on_breakdancing(*this);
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
  shoot_gun(states::normal);
  attack(*this, {.dash = spr_suplexdash, .speed = 8, .uppercut = -14});
  if (is_chef() && key_attack && state != states::handstandjump) start_run(*this);
  if (is_prankster()) mount_pogo(*this);
  scr_dotaunt(*this);
  keep_showing_shot(*this);
}

// ---- A pose that holds the player until it ends ------------------------------------------------

// After the last fight the player lies on his back for a while, then on his face, and gets up.
static void get_up_after_last_fight(obj_player& player) {
  const bool on_his_back = player.sprite == player.spr_slipbanan2;
  if (on_his_back) {
    player.frame = player.frames() - 1;
    --player.buffer;
    if (player.buffer <= 0) player.show(player.spr_facehurtup);
    return;
  }
  player.show(player.spr_facehurt);
  player.landAnim = false;
  player.facehurt = true;
  player.state = player.tauntstoredstate;
}

void obj_player::scr_player_animation() {
  hsp = vsp = 0;
  const bool screen_is_white = exists<obj_zadivadaz_whitefade>();
  if (screen_is_white) frame = std::min<double>(frame, frames() - 1);  // the pose waits at its last picture
  if (screen_is_white || !at_last_frame()) return;
  if (current_room() == "boss_zerodizazhub") get_up_after_last_fight(*this);
  else state = tauntstoredstate;
}
