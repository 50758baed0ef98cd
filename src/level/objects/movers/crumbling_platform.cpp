#include "level/objects/movers/crumbling_platform.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "sprites.h"

DEFINE_KIND(obj_destructibleplatform)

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
  if (phase != whole) return;
  phase = crumbles;
  frame_speed = 0.35;
  notification_push(Notice::cheese_block_crumbled, {current_room()});
}

bool obj_destructibleplatform::place_is_free() const {
  for (const auto& guest : all_touching<Thing>(start_x, start_y))
    if (guest.keeps_blocks_away()) return false;
  return true;
}

void obj_destructibleplatform::step() {
  if (phase == gone) {
    if (reset > 0) --reset;
    if (reset == 0 && place_is_free()) form_again();
    return;
  }
  const bool animation_ends = phase != whole && at_last_frame();
  if (!animation_ends) return;
  frame_speed = frame = 0;
  if (phase == crumbles) {
    phase = gone;
    sprite = spr_destructibleplatform_fallen;
    step_aside();
  } else {
    phase = whole;
    sprite = spr_destructibleplatform;
  }
}

void obj_destructibleplatform::form_again() {
  phase = forms;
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
