// The painter's runs, shoulder first, and his flight through the walls.

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static constexpr double bash_speed = 12;  // pixels a frame

void obj_dizirozadOLD::start_run(Move how) {
  state = how;
  show(spr_dizirozad_shoulderstart);
  scale_x = way_to_target();
  if (how == bashes && plan.hops_over_player) show_rush(0);
}

void obj_dizirozadOLD::show_rush(double above) { make<obj_crazyrunothereffect>(x, y - above).faces_like = this; }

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

// ---- The bash ----------------------------------------------------------------------------------

void obj_dizirozadOLD::boss_dizirozad_shoulderbash() {
  run(bash_speed);
  if (wall_within(1)) return crash(100);
  if (plan.leaps_out) return run_up_to_leap();
  if (plan.hops_over_player) hop_when_near();
}

void obj_dizirozadOLD::hop_when_near() {
  constexpr double near = 180, in_view = 540;  // pixels, to the side and up or down
  if (!grounded || gap_to_target() > near || std::abs(target().y - y) > in_view) return;
  vsp = -11;
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

// The painter leaps when his time to run is over, or a wall comes near.
void obj_dizirozadOLD::run_up_to_leap() {
  if (wall_within(32)) frames_until_leap = 0;
  if (frames_until_leap > 0) {
    --frames_until_leap;
    return;
  }
  plan.leaps_out = plan.crosses = false;
  show_rush(5);
  leap();
}

// ---- Faster, or to and fro ---------------------------------------------------------------------

void obj_dizirozadOLD::boss_dizirozad_charge() {
  hsp = 0;
  frame_speed = 0.35;
  if (!at_last_frame()) return;
  state = rams;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_supershoulderbash() {
  run(2 * bash_speed);
  if (wall_within(1)) crash(50);
}

void obj_dizirozadOLD::boss_dizirozad_shoulder() {
  run(bash_speed);
  if (plan.turns_left > 0 && wall_within(96)) {
    --plan.turns_left;
    state = turns;
    return show(spr_dizirozad_shoulderstart);
  }
  if (wall_within(1)) crash(50);
}

void obj_dizirozadOLD::boss_dizirozad_shoulderturn() {
  hsp = Approach(hsp, 0, 0.5);
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  state = runs_to_and_fro;
  show(spr_dizirozad_shoulderstart);
}

// ---- Through the walls -------------------------------------------------------------------------

void obj_dizirozadOLD::keep_to_height_of_target() {
  hsp = vsp = 0;
  y = Approach(y, target().y, 12);
}

// Backs into the wall on his side.
void obj_dizirozadOLD::boss_dizirozad_superattackstart() {
  keep_to_height_of_target();
  show_run(*this);
  const int side = -way_to_centre();
  const double wall = side > 0 ? room_width() - 32 : 32;
  x = Approach(x, wall, 8);
  scale_x = side;
  if (x != wall) return;
  state = aims;
  show(spr_dizirozad_shoulderloop);
  scale_x = -side;
}

void obj_dizirozadOLD::boss_dizirozad_superattackcharge() {
  keep_to_height_of_target();
  --superattack_buffer;
  if (superattack_buffer > 0) return;
  state = flies;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_superslam() {
  constexpr double speed = 16;  // pixels a frame
  frame_speed = 0.35;
  const double dx = target().x - x, dy = target().y - y, far = std::max(std::hypot(dx, dy), 1.0);
  hsp = speed * dx / far;
  vsp = speed * dy / far;
  if (hsp != 0) scale_x = sign(hsp);
}
