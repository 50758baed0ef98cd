#include "level/objects/movers/hooks.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_hookup)
DEFINE_KIND(obj_ladderhorizontal)

obj_hookup::obj_hookup() {
  sprite = spr_hookup;
  frame_speed = 0.35;
  depth = -8;  // in front of the player who hangs from it
}
obj_ladderhorizontal::obj_ladderhorizontal() { sprite = spr_ladderhorizontal; }

bool obj_hookup::may_climb(const obj_player& player) const {
  return Climbable::may_climb(player) || player.in(states::punch, states::fireass);
}

void obj_hookup::touch(obj_player& player) {
  if (state == is_gone || !wants_up(player) || !may_climb(player)) return;
  scr_event_soundeffect(snd.event, x, y);
  if (state == waits) state = hooked;
  player.hooked = true;
  rider = player;
  player.state = states::ladder;
  carry();
}

void obj_hookup::step() {
  if (state == hooked || state == blinking) travel();
  else if (state == is_gone) come_back();
}

// Searches the whole stretch, up or sideways, and not only its end: the hook could jump over a thin wall.
bool obj_hookup::has_wall_within(int pixels) const {
  const Box here = box(), there = box_at(x + heading().x * pixels, y + heading().y * pixels);
  const Box stretch{std::min(here.left, there.left), there.top, std::max(here.right, there.right), here.bottom};
  return first_in<obj_solid>(stretch);
}

void obj_hookup::travel() {
  constexpr int slows_down = 200, vanishes = 50;  // pixels before a wall
  if (has_wall_within(slows_down)) state = blinking;
  if (state == blinking) movespeed = Approach(movespeed, 0, 0.35);
  const bool has_stopped = movespeed == 0;
  if (has_stopped || has_wall_within(vanishes)) return vanish();
  x += heading().x * movespeed;
  y += heading().y * movespeed;
  sound_event_instance_set_3d_attributes(snd.event, x, y);
  if (outside_room(50)) vanish();
  else carry();
}

void obj_hookup::carry() {
  const bool still_hangs = rider && rider->hooked && rider->state == states::ladder;
  if (!still_hangs) return rider.reset();
  const Point hanging{middle(), y + 40};  // where his hands reach the hook
  const bool sideways = heading().x != 0;
  if (sideways && rider->touching<obj_solid>(hanging.x, hanging.y)) return drop_rider();
  rider->x = hanging.x;
  rider->y = hanging.y;
}

// Clears the player's `hooked`, with which he would hang in the air without a ladder.
void obj_hookup::drop_rider() {
  if (rider) rider->hooked = false;
  rider.reset();
}

void obj_hookup::vanish() {
  for (int i = 0; i < 3; ++i) create_debris(middle(), y, spr_metaldebris);
  drop_rider();
  sound_event_instance_stop(snd.event);
  state = is_gone;
  x = start_x;
  y = start_y;
  movespeed = 10;
  appear = 50;
}

void obj_hookup::come_back() {
  --appear;
  if (appear >= 0) return;
  state = waits;
  create_particle(middle(), y + 24, Puff::poof);
}

void obj_hookup::clean_up() { drop_rider(); }

void obj_hookup::draw() {
  const bool blinks_now = state == blinking && frame_clock.frame() % 10 < 5;  // half of the time
  if (state != is_gone && !blinks_now) draw_self();
}
