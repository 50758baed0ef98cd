// The painter's jumps and ground pounds.

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Jumps at the player. The farther away the player is, the faster he flies.
void obj_dizirozadOLD::leap() {
  state = states::jump;
  show(spr_dizirozad_jump);
  vsp = -18;
  target_x = target().x;
  hsp = way_to_target() * std::ceil(gap_to_target() / 120) * 3;
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_dizirozadOLD::start_jump(bool crosses) {
  leap();
  if (crosses) {
    constexpr double in_air = 72;  // frames
    const double other_end = room_width() * (x < room_width() / 2 ? 4 : 1) / 5;
    scale_x = way_to_centre();
    hsp = scale_x * std::ceil(std::abs(other_end - x) / in_air);
  }
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

bool obj_dizirozadOLD::free_below(double pixels) const {
  for (double at = 16; at <= pixels; at += 16)
    if (scr_solid(x, y + at)) return false;
  return true;
}

void obj_dizirozadOLD::boss_dizirozad_jump() {
  frame_speed = 0.35;
  if (sprite == spr_dizirozad_jump && at_last_frame()) sprite = spr_dizirozad_fall;
  constexpr double above = 24, room_to_hang = 102, room_to_fall = 50;  // pixels to the side, and down to the floor
  const bool should_pound = vsp > 3 || std::abs(x - target_x) <= above;  // he falls already, or is above his target
  const bool is_above_player = gap_to_target() <= above;
  if (groundpound_fakeout) {  // then he hangs in the air, and aims again
    if (should_pound && free_below(room_to_hang)) return prepare_pound(true);
  } else if (!jumping_pepper && (should_pound || is_above_player) && free_below(room_to_fall)) {
    return prepare_pound(false);
  }
  if (!stands()) return;
  hsp = 0;
  state = states::freefallland;
  show(spr_dizirozad_jump);
}

static constexpr int aiming_lasts = 16;  // frames

void obj_dizirozadOLD::prepare_pound(bool aims_again) {
  state = states::freefallprep;
  show(spr_dizirozad_fall);
  hsp = vsp = 0;
  readjusting = aims_again;
  if (!aims_again) return;
  groundpound_readjust_buffer = aiming_lasts;
  target_x = target().x;
}

// The painter hangs in the air above the player, and may aim again before he falls.
void obj_dizirozadOLD::boss_dizirozad_freefallprep() {
  hsp = vsp = grav = 0;
  if (!readjusting) {
    if (at_last_frame()) pound();
    return;
  }
  constexpr double slides = 8;  // pixels a frame
  x = Approach(x, target_x, slides);
  if (std::abs(x - target_x) >= slides) return;
  --groundpound_readjust_buffer;
  if (groundpound_readjust_buffer > 0) return;
  if (groundpound_readjust <= 0) return pound();
  --groundpound_readjust;
  target_x = target().x;
  groundpound_readjust_buffer = aiming_lasts;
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
  const bool bash_follows = jumping_pepper && superjumping_pepper;
  if (bash_follows) return start_run(states::shoulderbash);
  state = states::normal;
  show(idlespr);
}

void obj_dizirozadOLD::boss_dizirozad_summonbricks() const {
  if (phase < 5) return;
  for (double part : {0.5, 0.2, 0.8}) make<obj_dizirozadbrick>(part * room_width(), -64);
}
