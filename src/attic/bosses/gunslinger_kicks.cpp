// The gunslinger's run, and his kicks.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The run -----------------------------------------------------------------------------------

void obj_vigilantebossOLD::start_run(Run plan) {
  targetstunned = 0;
  state = runs;
  show(spr_playerV_mach1);
  movespeed = 0;
  run_plan = plan;
}

void obj_vigilantebossOLD::run() {
  frame_speed = 0.6;
  movespeed = std::min(movespeed + 0.5, 12.0);
  hsp = facing() * movespeed;
  if (sprite == spr_playerV_mach1 && at_last_frame()) show(spr_playerV_bootsmove);
  if (grounded && !exists<obj_dashcloud>()) make<obj_dashcloud>(x, y).scale_x = facing();

  constexpr double room_to_skid = 116;  // pixels
  if (run_plan.past_player) {
    if (wall_within(room_to_skid)) return start_skid();
  } else if (can_kick_target()) {
    return attack_out_of_run();
  }
  if (!bounce_off_wall()) chain_next_attack();
}

void obj_vigilantebossOLD::start_skid() {
  state = skids;
  movespeed = 12;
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
  movespeed = 12;
  scale_x = -scale_x;
}

// ---- The dive kick -----------------------------------------------------------------------------

double obj_vigilantebossOLD::kick_reach() const {
  if (run_plan.ends_in_jump) return 400;
  return phase == 1 ? 224 : 380;
}

bool obj_vigilantebossOLD::can_kick_target() const {
  constexpr double in_view = 540;  // pixels, up or down
  return grounded && std::abs(target().y - y) <= in_view && gap_to_target() <= kick_reach();
}

// Dives at the player for a kick, or jumps first and kicks from above.
void obj_vigilantebossOLD::attack_out_of_run() {
  if (run_plan.ends_in_jump) {
    state = jumps;
    movespeed = 12;
    sticks.left = 0;  // he throws nothing in this jump
    jump_off(11);
    return show(spr_playerV_bootsjump);
  }
  state = dives;
  movespeed = phase == 1 ? 12 : 15;
  show(spr_playerV_divekickstart);
}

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
