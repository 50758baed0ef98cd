#include "enemies/roster/walkers/pizzaboy.h"

#include "frame/notifications.h"

DEFINE_KIND(obj_pizzaboy)

// The pizza boy never walks: he stands still, also after getting up.
void obj_pizzaboy::decide() {
  if (state == states::walk) state = states::idle;
}

void obj_pizzaboy::destroyed() {
  if (!important) {  // the death of an `important` enemy counts nowhere
    notification_push(Notice::pizza_boy_killed);
    sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  }
  burst(*this);
  leave_remains();
}
