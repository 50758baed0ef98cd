#include "level/objects/movers/platforms.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_moving_hstop)
DEFINE_KIND(obj_moving_vstop)
DEFINE_KIND(obj_movingplatform)
DEFINE_KIND(obj_fallingplatform)
DEFINE_KIND(obj_knightplatform)
DEFINE_KIND(obj_destructibleplatform)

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

void obj_movingplatform::room_start() {
  if (hmovespeed != 0) across_.now = across_.wanted = sign(hmovespeed);
  if (vmovespeed != 0) down_.now = down_.wanted = sign(vmovespeed);
  h_velocity = std::abs(hmovespeed);
  v_velocity = std::abs(vmovespeed);
  const bool waits = escape && !global.panic;
  hmovespeed = waits ? 0 : h_velocity;
  vmovespeed = waits ? 0 : v_velocity;
}

// Slows down to a stop in 24 frames, turns, and speeds up in 24 more.
void obj_movingplatform::Way::ease(double& speed, double top_speed) {
  speed = Approach(speed, now == wanted ? top_speed : 0, top_speed / 24);
  if (now != wanted && sunk_to(speed, 0)) now = wanted;
}

bool obj_movingplatform::Way::cruises(double speed, double top_speed) const {
  return now == wanted && reached(speed, top_speed);
}

void obj_movingplatform::Way::turn() {
  if (!at_marker) wanted = -wanted;
  at_marker = true;
}

void obj_movingplatform::begin_step() {
  hsp = vsp = 0;
  if (escape && !global.panic) return;
  if (active) glide();
  take_riders();
}

void obj_movingplatform::glide() {
  across_.ease(hmovespeed, h_velocity);
  down_.ease(vmovespeed, v_velocity);
  const int was_at = pixel(x);
  x += hmovespeed * across_.now;
  hsp = pixel(x) - was_at;  // whole pixels, as riders move: so they keep their place on it
  vsp = vmovespeed * down_.now;
  y += vsp;
  // A fast platform slides past the marker and meets it again on its way back, which must not turn it once more.
  if (across_.cruises(hmovespeed, h_velocity) && !touching<obj_moving_hstop>()) across_.at_marker = false;
  if (down_.cruises(vmovespeed, v_velocity) && !touching<obj_moving_vstop>()) down_.at_marker = false;
}

void obj_movingplatform::take_riders() {
  for (auto& player : all_touching<obj_player>(x, y - 2 - v_velocity)) {
    const bool is_inside = player.overlaps(*this, player.x, player.y - 6);  // on his way up through it
    const bool jumps = player.vsp < -player.grav;
    if (is_inside || jumps) continue;
    if (!active) vmovespeed = 0;
    active = true;
    player.platformid = this;
    player.hsp_carry = hsp;
    if (std::abs(vsp) > 2) player.vsp_carry = vsp;
  }
}

// ---- Falling -----------------------------------------------------------------------------------

obj_fallingplatform::obj_fallingplatform() {
  sprite = spr_fallingplatform;
  visible = true;
}

// Starts the wait before the next phase, which `alarm` begins.
void obj_fallingplatform::wait() {
  alarms[0] = next_wait_ + 1;
  next_wait_ = fallmax;
}

void obj_fallingplatform::step() {
  if (fall == waits) {
    for (auto& player : all_touching<obj_player>(x, y - 1)) {
      if (player.vsp <= 0 || player.overlaps(*this)) continue;
      fall = shakes;
      wait();
    }
  } else if (fall == falls) {
    if (vsp < 10) vsp += grav;
    y += vsp;
    if (y <= room_height() + 100) return;
    fall = gone;
    wait();
  }
}

void obj_fallingplatform::alarm(int) {
  if (fall == shakes) {
    fall = falls;
    vsp = 5;
    return;
  }
  fall = waits;
  x = start_x;
  y = start_y;
  create_particle(x, y, Puff::step);
}

obj_knightplatform::obj_knightplatform() {
  sprite = spr_knightplatform;
  visible = true;
}

// ---- Crumbling ---------------------------------------------------------------------------------

obj_destructibleplatform::obj_destructibleplatform() {
  sprite = spr_destructibleplatform;
  visible = true;
}

// Nobody can stand on it there, while `draw` still shows it at its place.
void obj_destructibleplatform::step_aside() { x = y = -100; }

void obj_destructibleplatform::room_start() {
  const bool only_painted = sprite == spr_destructibleplatform_offleft || sprite == spr_destructibleplatform_offright;
  if (only_painted) step_aside();
}

void obj_destructibleplatform::crumble() {
  if (falling) return;
  falling = true;
  frame_speed = 0.35;
  notification_push(Notice::cheese_block_crumbled, {current_room()});
}

bool obj_destructibleplatform::place_is_free() const {
  for (const auto& guest : all_touching<Thing>(start_x, start_y))
    if (guest.weighs()) return false;
  return true;
}

void obj_destructibleplatform::step() {
  if (sprite == spr_destructibleplatform_fallen) {
    if (reset > 0) --reset;
    if (reset == 0 && place_is_free()) form_again();
    return;
  }
  const bool changes = frame_speed > 0;
  if (!changes || !at_last_frame()) return;
  frame_speed = frame = 0;
  falling = sprite != spr_destructibleplatform_reform;
  sprite = falling ? spr_destructibleplatform_fallen : spr_destructibleplatform;
  if (falling) step_aside();
}

void obj_destructibleplatform::form_again() {
  reset = 100;
  sprite = spr_destructibleplatform_reform;
  frame = 0;
  frame_speed = 0.35;
  x = start_x;
  y = start_y;
}

void obj_destructibleplatform::draw() {
  draw::sprite(sprite, frame, start_x, start_y, {.scale_x = scale_x, .scale_y = scale_y});
}
