// What a run does at a wall: it breaks through, runs up, or ends there with a recoil, which is the state `bump`.
//
//                  on the ground                         in the air
//   a wall         ends the run. At the upper end of a   is run up
//                  slope, the player runs up the wall
//   plain blocks   break                                 break
//   metal          ends the run; breaks at mach 3        is run up; breaks at mach 3
//
// The blocks themselves break in level/objects/blocks/breaking.cpp.

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// The wall must be where the player heads (`way`) and where his speed leads: a conveyor can carry him backwards.
bool runs_into_wall(const obj_player& player, int way) {
  if (!player.grounded || !player.scr_solid(player.x + way, player.y) || player.scr_slope()) return false;
  const double beside = player.x + sign(player.hsp);
  const bool breaks = player.touching<obj_destructibles>(beside, player.y);
  const bool is_run_up = player.touching<obj_climbablewall>(beside, player.y);
  return player.wall_at(beside, player.y) && !breaks && !is_run_up;
}

// ---- Up a wall ---------------------------------------------------------------------------------

// Whether the run breaks what this frame's move would hit
static bool breaks_ahead(const obj_player& player, Pace pace) {
  const double next = player.x + player.hsp;
  if (player.touching<obj_destructibles>(next, player.y)) return true;
  return pace == Pace::mach3 &&
         (player.touching<obj_mach3solid>(next, player.y) || player.touching<obj_metalblock>(next, player.y));
}

static bool meets_wall_in_air(const obj_player& player, Pace pace) {
  return player.wall_at(player.x + player.hsp, player.y) && !breaks_ahead(player, pace);
}

static bool meets_climbable_wall(const obj_player& player) {
  const double beside = player.x + sign(player.hsp);
  return player.touching<obj_climbablewall>(beside, player.y) &&
         !player.touching<obj_destructibles>(beside, player.y) && !player.touching<obj_metalblock>(beside, player.y);
}

// At the upper end of a slope. Nobody runs up metal there: it breaks, or ends the run.
static bool meets_wall_above_slope(const obj_player& player, Pace pace) {
  if (!player.touching<obj_slope>(player.x, player.y + 1) || breaks_ahead(player, pace)) return false;
  if (player.touching<obj_metalblock>(player.x + player.hsp, player.y)) return false;
  const double beside = player.x + sign(player.hsp), above = player.y - 16;
  for (const auto& solid : player.all_touching<obj_solid>(beside, above))
    if (!solid.is<obj_destructibles>()) return true;  // breakable blocks may lie overhead, also right beside a wall
  return player.scr_solid_slope(beside, above);
}

void try_to_climb(obj_player& player, Pace pace) {
  const bool meets_wall = player.grounded ? meets_wall_above_slope(player, pace)
                                          : meets_wall_in_air(player, pace) || meets_climbable_wall(player);
  if (!meets_wall) return;
  player.state = states::climbwall;
  player.wallspeed = std::max(player.movespeed, 1.0);
  player.grabclimbbuffer = 0;
}

// ---- Against a wall ----------------------------------------------------------------------------

void obj_player::splat() {
  state = states::bump;
  show(spr_wallsplat);
  sound_event_one_shot_3d("event:/sfx/pep/splat", x, y);
}

void obj_player::crash(double speed, double rise) {
  shake(20, 40);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) enemy.hop_stunned();
  sprite = spr_hitwall;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  fall_back(speed, rise);
}

void obj_player::fall_back(double speed, double rise) {
  state = states::bump;
  frame = 0;
  flash = false;
  hsp = -speed * xscale;
  vsp = -rise;
  const double to_wall = speed > 5 ? 15 : 10;  // pixels: a fast player is stopped further from it
  make<obj_bumpeffect>(x + to_wall * xscale, y + 10);
}

// ---- The recoil --------------------------------------------------------------------------------
// Other things than a wall throw the player back as well. His pose tells which recoil it is.

static void hang_on_wall(obj_player& player) {
  player.hsp = player.vsp = 0;
  if (player.at_last_frame()) player.state = player.plain_state();
}

static bool recoils_on_rat(const obj_player& player) {
  return player.shows(spr_player_ratmountbump, spr_lonevavevar_bump);
}

// What has caught the player also lets him go.
static bool is_held_by_thing(const obj_player& player) {
  return player.shows(spr_player_catched, spr_boxxedpep_air);
}

// A rider recoils until he lands, everybody else until the pose has ended. Off a rocket, it waits for the landing.
static bool recoil_is_over(const obj_player& player) {
  if (recoils_on_rat(player)) return player.stands();
  const bool still_flies = player.sprite == player.spr_rockethitwall && !player.grounded;
  return player.at_last_frame() && !is_held_by_thing(player) && !still_flies;
}

static int state_after_recoil(const obj_player& player) {
  if (recoils_on_rat(player)) return states::ratmount;
  return player.skateboarding ? states::mach2 : player.plain_state();
}

static bool recoils_in_own_pose(const obj_player& player) {
  return recoils_on_rat(player) || is_held_by_thing(player) ||
         player.shows(player.spr_rockethitwall, player.spr_hitwall, player.spr_tumbleend, player.spr_mach,
                      player.spr_mach4);
}

static void recoil(obj_player& player) {
  if (player.stands()) player.hsp = 0;
  constexpr double last_in_air = 3;  // the later pictures of spr_tumbleend show the landing
  if (player.sprite == player.spr_tumbleend && !player.grounded) player.frame = std::min(player.frame, last_in_air);
  if (player.sprite == player.spr_rockethitwall && player.grounded) player.frame = player.frames() - 1;
  if (recoil_is_over(player)) player.state = state_after_recoil(player);
  if (!recoils_in_own_pose(player)) player.sprite = player.skateboarding ? player.spr_clownbump : player.spr_bump;
}

void obj_player::scr_player_bump() {
  frame_speed = 0.35;
  movespeed = 0;
  if (sprite == spr_wallsplat) hang_on_wall(*this);
  else recoil(*this);
}
