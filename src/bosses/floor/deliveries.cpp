/*
 * Drops a crate into the arena and lets a donkey out of it. The crate waits for its alarm while a
 * mark blinks above the spot, then falls until it meets a solid and destroys itself. Its
 * destroyed() makes both the explosion and the donkey. The donkey hops at a steady pace, turns
 * round at solids and spends one hop at each landing, until the last landing destroys it too.
 */
#include "bosses/floor/deliveries.h"

#include "bosses/fight/boss_effects.h"
#include "bosses/fight/out_of_wall.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilantecrate)
DEFINE_KIND(obj_vigilantecow)

// ---- The crate ---------------------------------------------------------------------------------

obj_vigilantecrate::obj_vigilantecrate() { sprite = spr_crate; }
void obj_vigilantecrate::create() {
  move_out_of_wall(*this);
  alarms[falls] = frames_of_mark;
  leave_red_copy(*this);
  plan_next_copy();
}

void obj_vigilantecrate::step() {
  if (alarms[falls].running()) return;
  // The loop below runs once for each pixel begun, so a vsp of 0.75 moves the crate by 1 pixel and
  // 10.5 by 11. It must stop at the destroy, or a destroyed crate would go on falling.
  vsp += vsp < 10 ? 0.75 : 0.25;
  for (int i = 0; i < vsp; ++i) {  // pixel by pixel down to the floor: `scr_collide` would stop at platforms
    if (touching<obj_solid>(x, y + 1)) return destroy(*this);
    ++y;
  }
}

void obj_vigilantecrate::draw() {
  if (!alarms[falls].running()) return draw_self();
  constexpr int blink = 5;  // frames
  // Counts up from 0 while the alarm runs down. Frames 0 to 4 show the mark, 5 to 9 hide it, 10 to
  // 14 show it again.
  const int shown_for = frames_of_mark - alarms[falls].left();
  if (shown_for / blink % 2 == 0) draw::sprite(spr_vigilantecrate_alert, 0, x, 40);
}

void obj_vigilantecrate::destroyed() {
  make<obj_canonexplosion>(x, y);
  for (int i = 0; i < 5; ++i) create_debris(x, y, spr_crate_debris);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  move_out_of_wall(make<obj_vigilantecow>(x, y - 21));
}

// ---- The donkey --------------------------------------------------------------------------------

static constexpr double speed_of_hop = 16;  // pixels a frame

obj_vigilantecow::obj_vigilantecow() {
  sprite = spr_cowbounce;
  mask = spr_bouncingcow_mask;
  frame_speed = 0.35;
  vsp = -speed_of_hop;
}
void obj_vigilantecow::create() { sound_event_one_shot_3d("event:/sfx/vigilante/cowstomp", x, y); }

void obj_vigilantecow::land() {
  sound_event_one_shot_3d("event:/sfx/vigilante/cowstomp", x, y);
  shake(3, 3);
  constexpr double dust_at = 448;  // y on the yard's floor
  for (int aside : {-20, 0, 20}) make<obj_stampedecloud>(x + aside, dust_at);
  vsp = -speed_of_hop;
  show(spr_cowbounce);
  --bounce;
  if (bounce <= 0) destroy(*this);
}

void obj_vigilantecow::step() {
  BulletCatcher::step();
  x += spd * facing();
  y += vsp;
  // A hop ends at the height start_y, not at a solid. The test of vsp keeps one landing from
  // counting twice, as the donkey may still be at or below that height when it has just jumped
  // off.
  const bool has_landed = vsp > 0 && y >= start_y;
  if (has_landed) land();
  if (!alive()) return;  // it has burst
  gain_fall_speed();
  if (touching<obj_solid>(x + 4 * facing(), y)) scale_x = -scale_x;
  if (sprite == spr_cowidle) frame = 0;
  else if (at_last_frame()) sprite = spr_cowidle;
}

void obj_vigilantecow::destroyed() {
  for (int i = 0; i < 6; ++i) {
    const double dx = chance_of_looks.real(-70, 70), dy = chance_of_looks.real(-55, 55);
    create_debris(x + dx, y + dy, spr_vigilante_cowdebris, true).frame = i;
  }
  sound_event_one_shot_3d("event:/sfx/vigilante/cowdead", x, y);
}
