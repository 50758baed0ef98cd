// On foot: standing, walking, and what starts from there.
// Several rules of a script can apply in the same frame. Each sets its speeds and plays its sounds, and the last one
// decides the state and the pose: a jump with dash held is a jump and a run.

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "player/moveset/breakdance.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static void begin_fall(obj_player& player) {
  player.state = states::jump;
  player.jumpAnim = player.sprite == player.spr_shotgunshoot;  // a shot is shown to its end
  if (player.jumpAnim) return;
  const Sprite unarmed = global.pistol ? spr_player_pistoljump2 : player.spr_fall;
  player.show(player.shotgunAnim ? player.spr_shotgunfall : unarmed);
}

// A landing, the end of a skid or the shotgun decides the pose, whatever the player does.
static bool keeps_pose(const obj_player& player) {
  return player.landAnim || player.machslideAnim || player.shotgunAnim;
}

static bool wants_to_jump(const obj_player& player) {
  // With dash held, a run begins, and makes the jump.
  const bool remembers_jump = player.input_buffer_jump > 0 && !player.key_attack && player.vsp > 0;
  return player.grounded && !player.key_down && (player.key_jump || remembers_jump);
}

// A shot of the shotgun is shown to its end.
static void keep_showing_shot(obj_player& player) {
  if (player.sprite != player.spr_shotgunshoot) return;
  player.landAnim = player.machslideAnim = false;
  player.frame_speed = 0.45;
}

void obj_player::scr_player_normal() {
  skateboarding = momemtum = jumpstop = false;
  move = key_left + key_right;
  slow_down_after_turn();
  remember_taunt();
  breakdance_on();
  hsp = move * movespeed + ride_conveyor();
  if (move != 0) walk();
  else wait();
  lose_pace_above(8);

  if (landAnim) {
    show_landing();
  } else if (shotgunAnim && sprite != spr_shotgunshoot && !machslideAnim) {
    sprite = move != 0 ? spr_shotgunwalk : spr_shotgunidle;
  }
  end_poses();

  if (wants_to_jump(*this)) {
    state = states::jump;
    jump_off();
  }
  if ((grounded && key_down) || is_stuck()) duck();
  if (!grounded && !key_jump) begin_fall(*this);
  shoot_gun(states::normal);
  attack({.dash = spr_suplexdash, .speed = 8, .uppercut = -14});
  if (character == "P" && key_attack && state != states::handstandjump) start_run();
  if (character == "N") mount_pogo();
  scr_dotaunt(*this);
  keep_showing_shot(*this);
}

// No run begins at a wall. On an ice slope, the wall may be some pixels off.
void obj_player::start_run() {
  const bool icy_wall = touching<obj_iceblockslope>(x, y + 1) && touching<obj_solid>(x + 5 * xscale, y);
  if (icy_wall || touching<obj_solid>(x + xscale, y)) return;
  state = states::mach2;
  show(spr_mach1);
  movespeed = std::max(movespeed, 6.0);
}

// ---- Walking and waiting -----------------------------------------------------------------------

// The pose for the player's mood: the first one that applies
Sprite obj_player::pose_on_foot(bool walks) const {
  const bool secret = exists<SecretRoom>();
  if (shoot) return walks ? spr_pistolwalk : spr_player_pistolidle;
  if (breakdance_pressed >= frames_until_dance) return spr_breakdance;
  if (global.fill <= 0 && !secret) return walks ? spr_hurtwalk : spr_hurtidle;
  if (global.panic && !secret && !walks) return spr_panic;
  const auto* fight = first<Fight>();
  const auto mood = fight ? fight->mood : Fight::calm;
  const bool tense = (global.combo >= 25 && global.combo < 50) || mood == Fight::tense || global.noisejetpack;
  const bool furious = global.combo >= 50 || mood == Fight::furious;
  // The order counts: with the jetpack, the player is never furious.
  if (tense) return walks ? spr_3hpwalk : spr_3hpidle;
  if (furious) return walks ? spr_ragemove : spr_rageidle;
  return usual_pose(walks);
}

Sprite obj_player::usual_pose(bool walks) const {
  if (current_room() == "tower_soundtest" && global.jukebox_plays) return spr_pepdance;
  if (global.pistol) return walks ? spr_player_pistolwalk : spr_player_pistolidle;
  if (global.leveltosave == "freezer" && !global.noisejetpack && !walks) return spr_player_freezeridle;
  return walks ? spr_move : spr_idle;
}

// Pictures a frame. A player who comes to exactly 3 takes one quick step.
static double speed_of_steps(double movespeed) {
  if (movespeed < 3) return 0.35;
  if (movespeed > 3 && movespeed < 6) return 0.45;
  return 0.6;
}

void obj_player::walk() {
  xscale = move;
  gain_pace();
  frame_speed = speed_of_steps(movespeed);
  const double ahead = hsp != 0 ? x + move : x;  // where the player walks, not where a conveyor takes him
  if (scr_solid(ahead, y) && !low_step_at(ahead) && !touching<obj_slope>(ahead, y) && !scr_slope()) movespeed = 0;
  if (!keeps_pose(*this)) {
    sprite = pose_on_foot(true);
    idle = 0;
    facehurt = false;
  }

  if (!stands()) return;
  if (steppybuffer > 0) {
    --steppybuffer;
  } else if (sprite != spr_breakdance && sprite != spr_pepdance) {
    steppybuffer = 12;
    create_particle(x, y + feet_below, Puff::step);
    const auto* floor = touching<Strip>();
    sound_event_one_shot_3d(floor ? floor->footstep : "event:/sfx/pep/step", x, y);
  }
}

void obj_player::wait() {
  steppybuffer = 12;
  movespeed = 0;
  if (!keeps_pose(*this)) pass_the_time();
  frame_speed = sprite == spr_breakdance ? breakdance_speed : 0.35;
}

// A player who waits gets bored, and jokes. Before that, he rubs a face that he has fallen on, or pants after a long
// run: one frame for each that the run lasted beyond 1800.
void obj_player::pass_the_time() {
  constexpr int bored = 150, longest = 400;  // frames
  const bool dances = breakdance_pressed >= frames_until_dance;
  if (idle < longest && !dances) ++idle;
  if (usual_pose(false) == spr_pepdance) idle = 0;
  const bool is_tired = windingAnim >= 1800 && anger <= 0 && !shoot;
  if (idle >= bored && !dances) {
    joke();
  } else if (facehurt) {
    windingAnim = 0;
    const bool gets_up = sprite == spr_facehurtup && !at_last_frame();
    if (dances) sprite = spr_breakdance;
    else if (!gets_up) sprite = spr_facehurt;
  } else if (is_tired) {
    idle = 0;
    --windingAnim;
    sprite = dances ? spr_breakdance : spr_winding;
  } else {
    sprite = pose_on_foot(false);
  }
}

// Begins a joke, or ends the one that is shown.
void obj_player::joke() {
  const Sprite jokes[] = {spr_idle1, spr_idle2, spr_idle3, spr_idle4, spr_idle5, spr_idle6};
  const bool jokes_now = std::find(std::begin(jokes), std::end(jokes), sprite) != std::end(jokes) ||
                         shows(spr_player_idlevomit, spr_player_idlevomitblood);
  if (ended(spr_player_idle6)) {  // the player has tasted his sauce, and is sick
    show(chance.one_in(4) ? spr_player_idlevomitblood : spr_player_idlevomit);
  } else if (sprite != usual_pose(false) && at_last_frame()) {
    facehurt = false;
    idle = 0;
  } else if (!global.pistol && !jokes_now) {
    if (chance_of_sound.whole(0, 100) <= 25) sound_event_one_shot_3d("event:/sfx/voice/myea", x, y);
    const int joke = static_cast<int>(chance.real(0, 100) / 16);  // 0 to 6: the last joke comes a little more often
    show(jokes[std::min(joke, 5)]);
  }
}

// ---- Poses that play once ----------------------------------------------------------------------

void obj_player::show_landing() {
  if (shotgunAnim) {
    sprite = spr_shotgunland;
  } else if (!shows(spr_player_mortland, spr_player_pistolland)) {  // these two were shown by what has landed
    sprite = move != 0 ? spr_land2 : spr_land;
    if (move == 0) movespeed = 0;
  }
  if (!at_last_frame()) return;

  landAnim = false;
  if (shotgunAnim) show(move != 0 ? spr_shotgunwalk : spr_shotgunidle);
  else if (sprite == spr_player_mortland) show(spr_player_mortidle);
  else if (sprite == spr_player_pistolland) sprite = usual_pose(false);
  else if (move != 0) show(usual_pose(true));
}

// Goes on from the end of a landing, a skid or a shot.
void obj_player::end_poses() {
  if (machslideAnim) sprite = spr_machslideend;
  if (ended(spr_machslideend)) {
    machslideAnim = false;
    sprite = shotgunAnim ? spr_shotgunidle : usual_pose(false);
  }
  if (ended(spr_shotgunshoot)) sprite = spr_shotgunidle;
  if (ended(spr_pistolshot)) sprite = usual_pose(false);
}

// ---- A pose that holds the player until it ends ------------------------------------------------

void obj_player::scr_player_animation() {
  hsp = vsp = 0;
  const int last = frames() - 1;
  if (exists<obj_zadivadaz_whitefade>()) {
    frame = std::min<double>(frame, last);
    return;
  }
  if (!at_last_frame()) return;
  if (current_room() != "boss_zerodizazhub") {
    state = tauntstoredstate;
  } else if (sprite == spr_slipbanan2) {  // lies there for a while
    frame = last;
    --buffer;
    if (buffer <= 0) show(spr_facehurtup);
  } else {
    show(spr_facehurt);
    landAnim = false;
    facehurt = true;
    state = tauntstoredstate;
  }
}
