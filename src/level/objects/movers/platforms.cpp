#include "level/objects/movers/platforms.h"

#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_moving_hstop)
DEFINE_KIND(obj_moving_vstop)
DEFINE_KIND(obj_movingplatform)
DEFINE_KIND(obj_pizzamech)
DEFINE_KIND(obj_fallingplatform)
DEFINE_KIND(obj_knightplatform)

// ---- Gliding -----------------------------------------------------------------------------------

obj_moving_hstop::obj_moving_hstop() {
  sprite = spr_moving_hstop;
  visible = false;
}
obj_moving_vstop::obj_moving_vstop() {
  sprite = spr_moving_vstop;
  visible = false;
}

obj_movingplatform::obj_movingplatform() {
  sprite = spr_movingplatform;
  frame_speed = 0.35;
  visible = true;
}

void obj_movingplatform::Course::begin(double signed_speed) {
  if (signed_speed != 0) way = wanted_way = sign(signed_speed);
  speed = top_speed = std::abs(signed_speed);
}

void obj_movingplatform::room_start() {
  horizontal.begin(hmovespeed);
  vertical.begin(vmovespeed);
  v_velocity = vertical.top_speed;  // riders ask each Lift for this
  const bool waits = escape && !global.panic;
  if (waits) horizontal.speed = vertical.speed = 0;  // so that it starts gently
}

void obj_movingplatform::Course::ease() {
  constexpr int frames_to_stop = 24;  // and as many to its top speed again
  const bool slows_down = way != wanted_way;
  speed = Approach(speed, slows_down ? 0 : top_speed, top_speed / frames_to_stop);
  if (slows_down && sunk_to(speed, 0)) way = wanted_way;
}

bool obj_movingplatform::Course::is_at_top_speed() const { return way == wanted_way && reached(speed, top_speed); }

void obj_movingplatform::Course::turn_at_marker() {
  if (!at_marker) wanted_way = -wanted_way;
  at_marker = true;
}

void obj_movingplatform::begin_step() {
  hsp = vsp = 0;
  if (escape && !global.panic) return;
  if (active) glide();
  take_riders();
}

void obj_movingplatform::glide() {
  horizontal.ease();
  vertical.ease();
  const int was_at = pixel(x);
  x += horizontal.speed * horizontal.way;
  hsp = pixel(x) - was_at;  // whole pixels, as riders move: so they keep their place on it
  vsp = vertical.speed * vertical.way;
  y += vsp;
  // A fast platform slides past the marker and meets it again on its way back, which must not turn it once more.
  if (horizontal.is_at_top_speed() && !touching<obj_moving_hstop>()) horizontal.at_marker = false;
  if (vertical.is_at_top_speed() && !touching<obj_moving_vstop>()) vertical.at_marker = false;
}

void obj_movingplatform::take_riders() {
  for (auto& player : all_touching<obj_player>(x, y - 2 - v_velocity)) {
    const bool is_inside = player.overlaps(*this, player.x, player.y - 6);  // on his way up through it
    const bool jumps = player.vsp < -player.grav;
    if (is_inside || jumps) continue;
    if (!active) vertical.speed = 0;  // it starts gently
    active = true;
    player.platformid = this;
    player.hsp_carry = hsp;
    const bool is_fast = std::abs(vsp) > 2;  // the player keeps up with a slower one by himself
    if (is_fast) player.vsp_carry = vsp;
  }
}

obj_pizzamech::obj_pizzamech() { sprite = spr_pizzamech; }
void obj_pizzamech::begin_step() {
  if (poweredon) obj_movingplatform::begin_step();
  else active = false;
}

// ---- Falling and rising ------------------------------------------------------------------------

obj_fallingplatform::obj_fallingplatform() {
  sprite = spr_fallingplatform;
  visible = true;
}

bool obj_fallingplatform::is_landed_on() const {
  for (const auto& player : all_touching<obj_player>(x, y - 1))
    if (player.vsp > 0 && !player.overlaps(*this)) return true;
  return false;
}

void obj_fallingplatform::step() {
  if (fall == waits && is_landed_on()) {
    pause(shakes);
  } else if (fall == falls) {
    if (vsp < 10) vsp += grav;
    y += vsp;
    const bool is_out_of_sight = y > room_height() + 100;
    if (is_out_of_sight) pause(gone);
  }
}

// Spends some time in this phase. Then `alarm` begins the next one.
void obj_fallingplatform::pause(Phase phase) {
  fall = phase;
  alarms[next_phase] = next_pause + 1;  // the platform moves on in the frame after the pause
  next_pause = fallmax;
}

void obj_fallingplatform::alarm(int) {
  if (fall == gone) return come_back();
  fall = falls;
  vsp = 5;
}

void obj_fallingplatform::come_back() {
  fall = waits;
  x = start_x;
  y = start_y;
  create_particle(x, y, Puff::step);
}

obj_knightplatform::obj_knightplatform() {
  sprite = spr_knightplatform;
  visible = true;
}
