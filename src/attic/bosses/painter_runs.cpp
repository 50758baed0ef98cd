// The painter runs, shoulder first. His states meanwhile:
//
//   shoulderbash                a run, in which he may hop over the player, or leap into a ground pound
//   charge, supershoulderbash   he gathers himself, and runs twice as fast
//   shoulder, shoulderturn      a run that turns before a wall
//   superattackstart, superattackcharge, superslam
//                               nearly beaten, he aims from the wall, and flies at the player through everything

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_dizirozadOLD::start_run(int state_of_run) {
  state = state_of_run;
  show(spr_dizirozad_shoulderstart);
  scale_x = way_to_target();
  if (state == states::shoulderbash && bash_plan.hops_over_player) flash_past(0);
}

void obj_dizirozadOLD::flash_past(double above) { make<obj_crazyrunothereffect>(x, y - above).faces_like = this; }

// His picture of a run has a start, and then a loop.
static void show_run(par_boss& painter) {
  if (painter.sprite == spr_dizirozad_shoulderstart && painter.at_last_frame())
    painter.show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::run(double speed) {
  frame_speed = 0.35;
  show_run(*this);
  hsp = speed * facing();
}

void obj_dizirozadOLD::crash(int stun) {
  shake(3, 3);
  state = states::stun;
  stunned = stun;
  vsp = -4;
  hsp = -8 * facing();
  scale_x = -facing();
  boss_dizirozad_summonbricks();
}

// The painter runs, shoulder first. He may hop over the player, or leap out of the run into a ground pound.
void obj_dizirozadOLD::boss_dizirozad_shoulderbash() {
  run(12);
  if (wall_within(1)) return crash(100);
  if (bash_plan.leaps_out) return run_up_to_leap();
  constexpr double near = 180, in_view = 540;  // pixels, to the side and up or down
  const bool near_target = gap_to_target() <= near && std::abs(target().y - y) <= in_view;
  const bool hops = bash_plan.hops_over_player && grounded && near_target;
  if (!hops) return;
  vsp = -11;
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

// The painter leaps when his time to run is over, or a wall comes near.
void obj_dizirozadOLD::run_up_to_leap() {
  if (wall_within(32)) bash_plan.frames_until_leap = 0;
  if (bash_plan.frames_until_leap > 0) {
    --bash_plan.frames_until_leap;
    return;
  }
  bash_plan.leaps_out = jump_plan.crosses = false;
  flash_past(5);
  leap();
}

// The painter gathers himself for a run twice as fast.
void obj_dizirozadOLD::boss_dizirozad_charge() {
  hsp = 0;
  frame_speed = 0.35;
  if (!at_last_frame()) return;
  state = states::supershoulderbash;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_supershoulderbash() {
  run(24);
  if (wall_within(1)) crash(50);
}

// A run that turns before the wall, up to three times.
void obj_dizirozadOLD::boss_dizirozad_shoulder() {
  run(12);
  if (bash_plan.turns_left > 0 && wall_within(96)) {
    --bash_plan.turns_left;
    state = states::shoulderturn;
    return show(spr_dizirozad_shoulderstart);
  }
  if (wall_within(1)) crash(50);
}

void obj_dizirozadOLD::boss_dizirozad_shoulderturn() {
  hsp = Approach(hsp, 0, 0.5);
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  state = states::shoulder;
  show(spr_dizirozad_shoulderstart);
}

// ---- Through the walls -------------------------------------------------------------------------

// Backs into the wall on his side, at the player's height.
void obj_dizirozadOLD::boss_dizirozad_superattackstart() {
  hsp = vsp = 0;
  show_run(*this);
  const int side = -way_to_centre();
  const double wall = side > 0 ? room_width() - 32 : 32;
  x = Approach(x, wall, 8);
  y = Approach(y, target().y, 12);
  scale_x = side;
  if (x != wall) return;
  state = states::superattackcharge;
  show(spr_dizirozad_shoulderloop);
  scale_x = -side;
}

// Stays at the player's height until he flies at him.
void obj_dizirozadOLD::boss_dizirozad_superattackcharge() {
  hsp = vsp = 0;
  y = Approach(y, target().y, 12);
  --superattack_buffer;
  if (superattack_buffer > 0) return;
  state = states::superslam;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_superslam() {
  frame_speed = 0.35;
  const double dx = target().x - x, dy = target().y - y, far = std::max(std::hypot(dx, dy), 1.0);
  hsp = 16 * dx / far;
  vsp = 16 * dy / far;
  if (hsp != 0) scale_x = sign(hsp);
}
