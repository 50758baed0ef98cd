/*
 * Runs traps that the player or pizza time sets off. Spawner, arrow trap and block each make a
 * thing that moves by its own `step` and removes itself at the end of its way. The mine instead
 * waits for a touch, starts its animation and an alarm, and explodes through `destroyed`.
 * `global.saveroom` remembers that, so the mine is gone when the room starts again.
 */
#include "level/objects/hazards/traps.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_icicle_spawner)
DEFINE_KIND(obj_icicle)
DEFINE_KIND(obj_pizzaarrowtrap)
DEFINE_KIND(obj_pizzaarrow)
DEFINE_KIND(obj_crashplaneblock)
DEFINE_KIND(obj_crashingplane)
DEFINE_KIND(obj_mine)

// ---- Icicles -----------------------------------------------------------------------------------

obj_icicle_spawner::obj_icicle_spawner() {
  sprite = spr_icicle_spawner;
  depth = 1;
}
void obj_icicle_spawner::step() {
  if (!global.panic) return;
  // Counts only in pizza time: the first icicle comes after 100 frames of it, the later ones 300
  // apart.
  --delay;
  if (delay > 0) return;
  delay = 300;  // five seconds
  make<obj_icicle>(x, y);
}

obj_icicle::obj_icicle() {
  sprite = spr_icicle;
  depth = 2;
}
void obj_icicle::step() {
  y += 5;
  if (outside_room()) return remove(*this);
  if (!touching<obj_solid>()) return;
  for (int i = 0; i < 3; ++i) create_debris(x + 16, y + 48, spr_iceblock_debris);
  sound_event_one_shot_3d("event:/sfx/misc/breakice", x, y);
  remove(*this);
}

// ---- Arrows ------------------------------------------------------------------------------------

obj_pizzaarrowtrap::obj_pizzaarrowtrap() { sprite = spr_pizzaarrowtrap; }

// Looks ahead along lines that are spread over the trap's height.
bool obj_pizzaarrowtrap::sees_player() const {
  constexpr int lines = 4;
  constexpr double reach = 500;  // pixels
  for (int line = 0; line < lines; ++line) {
    const double height = y + line * sprite->height * scale_y / lines;
    if (any_on_line<obj_player>({x, height}, {x + reach * sign(scale_x), height})) return true;
  }
  return false;
}

void obj_pizzaarrowtrap::step() {
  if (cooldown > 0) --cooldown;
  if (cooldown > 0 || !sees_player()) return;
  cooldown = 100;
  const int facing = sign(scale_x);
  make<obj_pizzaarrow>(x + 32 * facing, y + 32).scale_x = facing;
  sound_event_one_shot_3d("event:/sfx/enemies/noisegoblinbow", x, y);
}

obj_pizzaarrow::obj_pizzaarrow() {
  sprite = spr_pizzaarrow;
  frame_speed = 0.35;
}
void obj_pizzaarrow::step() {
  const int old_x = pixel(x), new_x = old_x + 5 * facing();
  x = new_x;
  // A step from 100 to 105 hurts whoever is on that stretch; `min` and `max` keep the corners in
  // order when the arrow flies left.
  for (auto& player : all_in<obj_player>({std::min(old_x, new_x), pixel(y), std::max(old_x, new_x), pixel(y)}))
    player.scr_hurtplayer(*this);
  if (scr_solid(x + facing(), y) || outside_room()) remove(*this);
}

// ---- The plane ---------------------------------------------------------------------------------

obj_crashplaneblock::obj_crashplaneblock() {
  sprite = spr_crashplaneblock;
  visible = true;
}
// Calls the plane down to the player who knocks.
void obj_crashplaneblock::step() {
  if (const auto* player = touching<obj_player>(x, y + 1))
    instance_create_unique<obj_crashingplane>(player->x, player->y);
}

obj_crashingplane::obj_crashingplane() {
  sprite = spr_crashingplane;
  frame_speed = 0.35;
}
void obj_crashingplane::step() {
  constexpr int height_of_crash = 750;  // pixels from the top of the room
  x -= 1;
  y += 6;
  // Called from a `y` of 150, it crashes after 101 frames, as 750 itself is not past the limit.
  if (y <= height_of_crash) return;
  shake(20, 40);
  scr_event_soundeffect(global.snd_explosion, x, y);
  remove(*this);
}

// ---- The mine ----------------------------------------------------------------------------------

obj_mine::obj_mine() {
  sprite = spr_mine;
  frame_speed = 0;
  depth = -5;
}
void obj_mine::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_mine::touch(obj_player&) {
  // A second touch must not set the alarm again, or a player who stays on the mine would put off
  // the explosion.
  if (alarms[explodes].running()) return;
  sound_event_one_shot_3d("event:/sfx/misc/mine", x, y);
  frame_speed = 0.35;
  // Needs the speed set just above, as the constructor's 0 would be the divisor. With 12 pictures,
  // 11 / 0.35 is 31.4, so 32 frames.
  const double time_to_last_picture = (frames() - 1) / frame_speed;  // frames
  alarms[explodes] = static_cast<int>(std::ceil(time_to_last_picture));
}
void obj_mine::destroyed() {
  const bool is_first_time = global.saveroom.add(id());
  if (is_first_time) make<obj_canonexplosion>(x, y);
}
