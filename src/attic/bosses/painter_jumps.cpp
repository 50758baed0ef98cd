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
  state = jumps;
  show(spr_dizirozad_jump);
  vsp = -18;
  target_x = target().x;
  constexpr double stride = 120, faster = 3;  // for each stride to the player, he is so many pixels a frame faster
  hsp = way_to_target() * std::ceil(gap_to_target() / stride) * faster;
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_dizirozadOLD::start_jump() {
  leap();
  if (plan.crosses) {
    constexpr double in_air = 72;  // frames
    const double other_end = x < room_width() / 2 ? right_end() : left_end();
    scale_x = way_to_centre();
    hsp = scale_x * std::ceil(std::abs(other_end - x) / in_air);  // in whole pixels
  }
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

void obj_dizirozadOLD::boss_dizirozad_jump() {
  frame_speed = 0.35;
  if (sprite == spr_dizirozad_jump && at_last_frame()) sprite = spr_dizirozad_fall;
  if (is_time_to_pound()) return prepare_pound();
  if (!stands()) return;
  hsp = 0;
  state = lands;
  show(spr_dizirozad_jump);
}

// ---- The ground pound --------------------------------------------------------------------------

bool obj_dizirozadOLD::free_below(double pixels) const {
  for (double at = 16; at <= pixels; at += 16)
    if (scr_solid(x, y + at)) return false;
  return true;
}

// Whether he is above his target or falls already, and is high enough. With a long aim, he needs more room to hang in.
bool obj_dizirozadOLD::is_time_to_pound() const {
  if (plan.crosses) return false;
  constexpr double above = 24;                            // pixels to either side
  constexpr double room_to_fall = 50, room_to_aim = 102;  // pixels down to the floor
  const bool falls = vsp > 3, is_above_target = std::abs(x - target_x) <= above;
  if (plan.aims_long) return (falls || is_above_target) && free_below(room_to_aim);
  const bool is_above_player = gap_to_target() <= above;
  return (falls || is_above_target || is_above_player) && free_below(room_to_fall);
}

void obj_dizirozadOLD::prepare_pound() {
  state = hangs;
  show(spr_dizirozad_fall);
  hsp = vsp = 0;
  if (plan.aims_long) aim();
}

void obj_dizirozadOLD::boss_dizirozad_freefallprep() {
  hsp = vsp = grav = 0;
  if (plan.aims_long) follow_aim();
  else if (at_last_frame()) pound();
}

void obj_dizirozadOLD::aim() {
  target_x = target().x;
  frames_of_aim = 16;
}

// Slides to above his target, and waits there for a moment. Then he aims anew, or pounds.
void obj_dizirozadOLD::follow_aim() {
  constexpr double slides = 8;  // pixels a frame
  x = Approach(x, target_x, slides);
  if (std::abs(x - target_x) >= slides) return;
  --frames_of_aim;
  if (frames_of_aim > 0) return;
  if (plan.aims_left <= 0) return pound();
  --plan.aims_left;
  aim();
}

static constexpr double pound_speed = 20;  // pixels a frame

void obj_dizirozadOLD::pound() {
  state = pounds;
  show(spr_dizirozad_groundpound);
  vsp = pound_speed;
  grounded = false;
}

void obj_dizirozadOLD::boss_dizirozad_freefall() {
  if (!stands()) {
    vsp = pound_speed;
    return;
  }
  shake(3, 3);
  state = lands;
  show(spr_dizirozad_jump);
  boss_dizirozad_summonbricks();
}

void obj_dizirozadOLD::boss_dizirozad_freefallland() {
  hsp = 0;
  if (!at_last_frame()) return;
  if (plan.crosses && plan.bashes_after_crossing) return start_run(bashes);
  state = states::normal;
  show(idlespr);
}

void obj_dizirozadOLD::boss_dizirozad_summonbricks() const {
  if (phase < 5) return;
  constexpr double above_room = 64;  // pixels
  for (double part : {0.5, 0.2, 0.8}) make<obj_dizirozadbrick>(part * room_width(), -above_room);
}
