// The prankster's ride on the trolley: he races past the player, turns, and comes back.

#include "bosses/floor/noise.h"
#include "bosses/floor/stunt_props.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void obj_noiseboss::mount_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skatestart", x, y);
  face(target());
  state = states::mach2;
  show(spr_playerN_mach1);
  attackspeed = skateboardcount = 0;
  machbuffer = 240;
  if (is_harder()) skateboardjumpcooldown = 60;
}

void obj_noiseboss::scr_noise_mach2() {
  hsp = facing() * attackspeed;
  constexpr double gain = 0.25, top_speed = 17;  // pixels a frame
  if (grounded) attackspeed = std::min(attackspeed + gain, top_speed);
  if (sprite == spr_playerN_mach1 && attackspeed > 6) show(spr_playerN_mach);
  const bool still_starts = sprite == spr_playerN_mach1;
  const bool races = grounded && sprite == spr_playerN_mach;
  if (races) {
    --machbuffer;
    if (machbuffer <= 0) return leave_trolley();
  }
  if (skateboardjumpcooldown > 0) {
    --skateboardjumpcooldown;
    if (skateboardjumpcooldown == 0) return jump_with_trolley();
  }
  const bool has_passed_player = way_to_target() == -facing();
  if (races && has_passed_player) turn_trolley();
  if (!races && !still_starts) fly_with_trolley();
}

void obj_noiseboss::jump_with_trolley() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  vsp = -11;
  attackspeed = 8;
  show(spr_playerN_secondjump1);
}

// The prankster leaps off the first wall that he meets in a jump, but off no other.
void obj_noiseboss::fly_with_trolley() {
  const bool has_met_no_wall = sprite == spr_playerN_secondjump1 || sprite == spr_playerN_secondjump2;
  if (stands()) {
    show(spr_playerN_mach);
  } else if (has_met_no_wall && scr_solid(x + hsp, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    create_particle(x, y, Puff::dash);
    show(spr_playerN_walljumpstart);
    scale_x = -scale_x;
    vsp = -11;
    attackspeed = 6;
  } else if (at_last_frame()) {
    if (sprite == spr_playerN_secondjump1) show(spr_playerN_secondjump2);
    if (sprite == spr_playerN_walljumpstart) show(spr_playerN_walljumpend);
  }
}

void obj_noiseboss::turn_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skateturn", x, y);
  state = states::machslide;
  show(spr_playerN_machslideboost);
  attackspeed = 10;
  ++skateboardcount;
  if (skateboardcount >= 2) machbuffer = 0;  // after the last turn he gets off as soon as he races again
}

// In the second phase the prankster kicks the trolley at the player.
void obj_noiseboss::leave_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/machslide", x, y);
  state = states::machslide;
  attackspeed = 8;
  if (phase == 1) {
    show(spr_playerN_machslidestart);
    create_debris(x, y, spr_loose_board).vsp = -9;
  } else {
    constexpr int kicks = 4;  // drawing of the kick itself: he does not swing back
    show(spr_playerN_noisebombkick);
    frame = kicks;
    make<obj_skateboardnoise>(x + 20 * facing(), y).scale_x = facing();
  }
}

// The prankster slides to a halt: in a turn, or after he has got off the trolley.
void obj_noiseboss::scr_noise_machslide() {
  hsp = facing() * attackspeed;
  attackspeed = std::max(attackspeed - 0.2, 0.0);
  machbuffer = std::max(machbuffer - 1, 0);
  if (turns_trolley()) return race_back();
  if (!at_last_frame()) return;
  if (sprite == spr_playerN_machslidestart) return show(spr_playerN_machslideend);
  hsp = 0;
  state = states::walk;
}

void obj_noiseboss::race_back() {
  repeat_last(*this);
  if (attackspeed > 0) return;  // he still slides
  scale_x = -scale_x;
  state = states::mach2;
  attackspeed = 8;
  cooldown = rest();
  show(spr_playerN_mach);
}
