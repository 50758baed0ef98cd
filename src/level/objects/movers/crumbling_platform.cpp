/*
 * Takes a platform through a cycle of phases: whole, crumbling, gone, forming, and whole again.
 * `crumble` starts it and `step` moves it on: the end of an animation finishes crumbling and
 * forming, while a countdown and a free place finish the absence. Meanwhile the instance itself is
 * away at -100, so its place is kept in `start_x` and `start_y`.
 */
#include "level/objects/movers/crumbling_platform.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "sprites.h"

DEFINE_KIND(obj_destructibleplatform)

obj_destructibleplatform::obj_destructibleplatform() {
  sprite = spr_destructibleplatform;
  visible = true;
}

// Leaves the room, so that nobody can stand on it. `draw` still shows it at its place.
void obj_destructibleplatform::step_aside() { x = y = -100; }

void obj_destructibleplatform::room_start() {
  const bool only_painted = sprite == spr_destructibleplatform_offleft || sprite == spr_destructibleplatform_offright;
  if (only_painted) step_aside();
}

void obj_destructibleplatform::crumble() {
  if (phase != whole) return;
  phase = crumbles;
  frame_speed = 0.35;
  notification_push(Notice::cheese_block_crumbled);
}

bool obj_destructibleplatform::place_is_free() const {
  // Asks about the start position, since the platform's own is off in the corner by now.
  for (const auto& guest : all_touching<Thing>(start_x, start_y))
    if (guest.keeps_blocks_away()) return false;
  return true;
}

void obj_destructibleplatform::step() {
  switch (phase) {
    case whole: return;
    case crumbles:
      if (!at_last_frame()) return;
      phase = gone;
      reset = 100;
      show(spr_destructibleplatform_fallen, 0);
      return step_aside();
    case gone:
      // Rests at 0 while a guest blocks the place, so the test is repeated each frame until he
      // leaves.
      if (reset > 0) --reset;
      if (reset == 0 && place_is_free()) form_again();
      return;
    case forms:
      if (!at_last_frame()) return;
      phase = whole;
      return show(spr_destructibleplatform, 0);
  }
}

void obj_destructibleplatform::show(Sprite look, double speed) {
  Instance::show(look);
  frame_speed = speed;
}

void obj_destructibleplatform::form_again() {
  phase = forms;
  show(spr_destructibleplatform_reform, 0.35);
  x = start_x;
  y = start_y;
}

void obj_destructibleplatform::draw() {
  draw::sprite(sprite, frame, start_x, start_y, {.scale_x = scale_x, .scale_y = scale_y});
}
