#include "enemies/roster/chargers/noisey.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_noisey)

void obj_noisey::create() {
  obj_baddie::create();
  x_to = x;  // the code that lets it float sets both after `create`
  y_to = y;
}

void obj_noisey::run_state() {
  if (state == states::float_) return scr_noisey_float();
  obj_baddie::run_state();
}

void obj_noisey::decide() {
  // Above the room, and for its width to either side, the teeth may still be on their flight.
  const bool is_lost = y > room_height() + 100 || x < -room_width() || x > 2 * room_width();
  if (is_lost) return destroy(*this);
  if (!stands()) return;
  make_contact_box();
  if (bounce) land();
  if (state == states::walk) hold_out(obj_forkhitbox::kind);
}

void obj_noisey::land() {
  bounce = false;
  be_thrown_back(/*back=*/0, /*up=*/8);
  stunned = 20;
  create_particle(x, y, Puff::formjump);
}

void obj_noisey::scr_noisey_float() {
  sprite = spr_noisey_grabbed;
  hsp = vsp = 0;
  constexpr double speed = 4, near = 32;  // pixels a frame; pixels from the end of each part of the flight
  switch (flight) {
    case descends:
      y = Approach(y, y_to, speed);
      if (std::abs(y - y_to) < near) flight = crosses;
      return;
    case crosses:
      float_hsp = Approach(float_hsp, speed, 0.25);
      float_vsp = Approach(float_vsp, 0, 0.25);
      x = Approach(x, x_to, float_hsp);
      y = Approach(y, y_to, float_vsp);
      if (std::abs(x - x_to) < near) flight = leaves;
      return;
    case leaves:
      x = Approach(x, x_to, speed);
      y = Approach(y, start_y, speed);
      if (std::abs(y - start_y) < near) remove(*this);
      return;
  }
}
