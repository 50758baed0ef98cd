// The painter's jumps and ground pounds.

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Jumps at the player, to land where he stands.
void obj_dizirozadOLD::leap() {
  state = states::jump;
  show(spr_dizirozad_jump);
  vsp = -18;
  jump_plan.target_x = target().x;
  constexpr double stride = 120, faster = 3;  // for each stride to the player, he is so many pixels a frame faster
  hsp = way_to_target() * std::ceil(gap_to_target() / stride) * faster;
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_dizirozadOLD::start_jump() {
  leap();
  if (jump_plan.crosses) {
    constexpr double in_air = 72;  // frames
    const double other_end = x < room_width() / 2 ? right_end() : left_end();
    scale_x = way_to_centre();
    hsp = scale_x * std::ceil(std::abs(other_end - x) / in_air);  // in whole pixels
  }
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

bool obj_dizirozadOLD::free_below(double pixels) const {
  for (double at = 16; at <= pixels; at += 16)
    if (scr_solid(x, y + at)) return false;
  return true;
}

// Whether he is above the place where he wants to pound, or falls already, and is high enough. With a long aim he needs
// more room, as he hangs in the air first. Such a jump never crosses the arena.
bool obj_dizirozadOLD::is_time_to_pound() const {
  constexpr double above = 24, room_to_hang = 102, room_to_fall = 50;  // pixels to the side, and down to the floor
  const bool is_there = vsp > 3 || std::abs(x - jump_plan.target_x) <= above;
  if (jump_plan.aims_long) return is_there && free_below(room_to_hang);
  if (jump_plan.crosses) return false;
  const bool is_above_player = gap_to_target() <= above;
  return (is_there || is_above_player) && free_below(room_to_fall);
}

void obj_dizirozadOLD::boss_dizirozad_jump() {
  frame_speed = 0.35;
  if (sprite == spr_dizirozad_jump && at_last_frame()) sprite = spr_dizirozad_fall;
  if (is_time_to_pound()) return prepare_pound();
  if (!stands()) return;
  hsp = 0;
  state = states::freefallland;
  show(spr_dizirozad_jump);
}

void obj_dizirozadOLD::prepare_pound() {
  state = states::freefallprep;
  show(spr_dizirozad_fall);
  hsp = vsp = 0;
  if (jump_plan.aims_long) aim();
}

void obj_dizirozadOLD::aim() {
  jump_plan.target_x = target().x;
  jump_plan.frames_of_aim = 16;
}

// The painter hangs in the air. If he aims long, he slides to above the player meanwhile.
void obj_dizirozadOLD::boss_dizirozad_freefallprep() {
  hsp = vsp = grav = 0;
  if (!jump_plan.aims_long) {
    if (at_last_frame()) pound();
    return;
  }
  constexpr double slides = 8;  // pixels a frame
  x = Approach(x, jump_plan.target_x, slides);
  if (std::abs(x - jump_plan.target_x) >= slides) return;
  --jump_plan.frames_of_aim;
  if (jump_plan.frames_of_aim > 0) return;
  if (jump_plan.aims_left <= 0) return pound();
  --jump_plan.aims_left;
  aim();
}

void obj_dizirozadOLD::pound() {
  state = states::freefall;
  show(spr_dizirozad_groundpound);
  vsp = 20;
  grounded = false;
}

void obj_dizirozadOLD::boss_dizirozad_freefall() {
  if (!stands()) {
    vsp = 20;
    return;
  }
  shake(3, 3);
  state = states::freefallland;
  show(spr_dizirozad_jump);
  boss_dizirozad_summonbricks();
}

void obj_dizirozadOLD::boss_dizirozad_freefallland() {
  hsp = 0;
  if (!at_last_frame()) return;
  if (jump_plan.crosses && jump_plan.bashes_after_crossing) return start_run(states::shoulderbash);
  state = states::normal;
  show(idlespr);
}

void obj_dizirozadOLD::boss_dizirozad_summonbricks() const {
  if (phase < 5) return;
  for (double part : {0.5, 0.2, 0.8}) make<obj_dizirozadbrick>(part * room_width(), -64);
}
