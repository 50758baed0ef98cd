#include "enemies/roster/pizzaboy.h"

#include "global.h"
#include "menus/achievements.h"

DEFINE_KIND(obj_pizzaboy)

void obj_pizzaboy::decide() {
  if (state == states::walk) state = states::idle;
}

void obj_pizzaboy::destroyed() {
  if (global.baddieroom.holds(id())) return;
  if (!important) {
    notification_push(23, {current_room()});
    sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  }
  burst(*this);
  leave_remains();
}
