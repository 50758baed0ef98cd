// The prankster's ride on the trolley: he races past the player, turns, and comes back.

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void obj_noiseboss::mount_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skatestart", x, y);
  face(target());
  state = states::mach2;
  show(spr_playerN_mach1);
  attackspeed_ = trolley_.turns = 0;
  machbuffer_ = 240;
  if (is_harder()) trolley_.jumps_in = 60;
}

enum class Ride { starts, races, flies };
static Ride ride_of(const obj_noiseboss& boss) {
  if (boss.sprite == spr_playerN_mach1) return Ride::starts;
  const bool races = boss.grounded && boss.sprite == spr_playerN_mach;
  return races ? Ride::races : Ride::flies;
}

void obj_noiseboss::scr_noise_mach2() {
  hsp = facing() * attackspeed_;
  if (grounded) attackspeed_ = std::min(attackspeed_ + 0.25, 17.0);
  if (sprite == spr_playerN_mach1 && attackspeed_ > 6) show(spr_playerN_mach);
  const Ride ride = ride_of(*this);
  if (ride == Ride::races) {
    --machbuffer_;
    if (machbuffer_ <= 0) return leave_trolley();
  }
  if (trolley_.jumps_in > 0) {
    --trolley_.jumps_in;
    if (trolley_.jumps_in == 0) return jump_with_trolley();
  }
  const bool has_passed_player = way_to_target() == -facing();
  if (ride == Ride::races && has_passed_player) turn_trolley();
  if (ride == Ride::flies) fly_with_trolley();
}

void obj_noiseboss::jump_with_trolley() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  vsp = -11;
  attackspeed_ = 8;
  show(spr_playerN_secondjump1);
}

void obj_noiseboss::turn_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skateturn", x, y);
  state = states::machslide;
  show(spr_playerN_machslideboost);
  attackspeed_ = 10;
  ++trolley_.turns;
  const bool is_last_turn = trolley_.turns >= 2;
  if (is_last_turn) machbuffer_ = 0;  // he gets off as soon as he races again
}

void obj_noiseboss::leave_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/machslide", x, y);
  state = states::machslide;
  attackspeed_ = 8;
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

// In a jump the prankster leaps off one wall at most: only the pictures of the jump itself lead to that leap.
void obj_noiseboss::fly_with_trolley() {
  const bool leaps = sprite == spr_playerN_secondjump1 || sprite == spr_playerN_secondjump2;
  if (stands()) {
    show(spr_playerN_mach);
  } else if (leaps && scr_solid(x + hsp, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    create_particle(x, y, Puff::dash);
    show(spr_playerN_walljumpstart);
    scale_x = -scale_x;
    vsp = -11;
    attackspeed_ = 6;
  } else if (at_last_frame()) {
    if (sprite == spr_playerN_secondjump1) show(spr_playerN_secondjump2);
    if (sprite == spr_playerN_walljumpstart) show(spr_playerN_walljumpend);
  }
}

// The prankster slides to a halt: in a turn, or after he has got off the trolley.
void obj_noiseboss::scr_noise_machslide() {
  hsp = facing() * attackspeed_;
  attackspeed_ = std::max(attackspeed_ - 0.2, 0.0);
  machbuffer_ = std::max(machbuffer_ - 1, 0);
  const bool turns = sprite == spr_playerN_machslideboost;
  if (turns) return race_back();
  if (!at_last_frame()) return;
  if (sprite == spr_playerN_machslidestart) return show(spr_playerN_machslideend);
  hsp = 0;
  state = states::walk;
}

void obj_noiseboss::race_back() {
  repeat_last(*this);
  const bool still_slides = attackspeed_ > 0;
  if (still_slides) return;
  scale_x = -scale_x;
  state = states::mach2;
  attackspeed_ = 8;
  cooldown = rest();
  show(spr_playerN_mach);
}
