// The gunslinger's run, and his kicks.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static constexpr double full_run = 12;  // pixels a frame

// ---- The run -----------------------------------------------------------------------------------

void obj_vigilantebossOLD::start_run(RunPlan plan) {
  enter(runs, spr_playerV_mach1);
  movespeed = 0;
  run_plan = plan;
}

void obj_vigilantebossOLD::run() {
  frame_speed = 0.6;
  movespeed = std::min(movespeed + 0.5, full_run);
  hsp = facing() * movespeed;
  if (sprite == spr_playerV_mach1 && at_last_frame()) show(spr_playerV_bootsmove);
  if (grounded && !exists<obj_dashcloud>()) make<obj_dashcloud>(x, y).scale_x = facing();

  if (run_plan.past_player) {
    constexpr double room_to_skid = 116;  // pixels
    if (wall_within(room_to_skid)) return start_skid();
  } else if (can_kick_target()) {
    if (run_plan.ends_in_jump) return jump_out_of_run();
    return start_dive();
  }
  if (!bounce_off_wall()) chain_next_attack();
}

void obj_vigilantebossOLD::start_skid() {
  state = skids;
  movespeed = full_run;
  show(spr_playerV_mach2boost);
}

// The gunslinger turns round with the skid, and runs back.
void obj_vigilantebossOLD::skid() {
  animate();
  movespeed = Approach(movespeed, 0, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  state = runs;
  show(spr_playerV_bootsmove);
  run_plan.past_player = false;
  movespeed = full_run;
  scale_x = -scale_x;
}

// ---- Kicks out of the run ----------------------------------------------------------------------

bool obj_vigilantebossOLD::can_kick_target() const {
  constexpr double in_view = 540;  // pixels, up or down
  double reach = phase == 1 ? 224 : 380;
  if (run_plan.ends_in_jump) reach = 400;
  return grounded && std::abs(target().y - y) <= in_view && gap_to_target() <= reach;
}

// Jumps, to kick from above: see `jump`.
void obj_vigilantebossOLD::jump_out_of_run() {
  state = jumps;
  movespeed = full_run;
  sticks.left = 0;  // none are thrown in this jump
  jump_off(low_jump);
  show(spr_playerV_bootsjump);
}

void obj_vigilantebossOLD::start_dive() {
  state = dives;
  movespeed = phase == 1 ? full_run : 15;
  show(spr_playerV_divekickstart);
}

// A dive kick ends when he has slid to a stop.
void obj_vigilantebossOLD::dive() {
  animate();
  hsp = facing() * movespeed;
  if (sprite == spr_playerV_divekickstart && at_last_frame()) show(spr_playerV_divekick);
  if (grounded) {
    if (sprite == spr_playerV_dive) sprite = spr_playerV_divekick;
    movespeed = Approach(movespeed, 0, 0.2);
    if (movespeed == 0) {
      state = states::normal;
      return;
    }
  }
  if (!bounce_off_wall()) chain_next_attack();
}

// ---- The flying kick ---------------------------------------------------------------------------

void obj_vigilantebossOLD::start_kick() {
  enter(draws_leg_back, spr_playerV_divekickstart);
  movespeed = 0;
}

void obj_vigilantebossOLD::draw_leg_back() {
  animate({.usual = 0.35, .in_last_phase = 0.4});
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  state = kicks;
  movespeed = 17;
  show(spr_playerV_divekick);
}

void obj_vigilantebossOLD::kick() {
  animate();
  movespeed = Approach(movespeed, 0, 0.2);
  hsp = facing() * movespeed;
  if (movespeed == 0) state = states::normal;
  else if (!bounce_off_wall()) chain_next_attack();
}
