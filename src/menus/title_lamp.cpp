// How the title begins: the room is dark until the player presses anything. Then the lamp flickers, and stays on.
#include "engine/input.h"
#include "input/devices.h"
#include "input/read.h"
#include "menus/title.h"
#include "menus/title_props.h"
#include "presentation/music.h"
#include "sound/events.h"

// Whether the player uses a key, the screen or a pad.
static bool anything_is_pressed() {
  if (input::any_pressed() || input::touched()) return true;
  const int device = player_device();
  return scr_checkanygamepad(device) != no_button || scr_checkanystick(device);
}

void obj_mainmenu::wait_in_the_dark() {
  constexpr int patience = 40 * 60;  // frames until the jump scare
  ++jumpscarecount;
  if (exists<obj_mainmenu_jumpscare>()) return;
  if (anything_is_pressed()) return turn_on_lamp();
  if (jumpscarecount <= patience) return;
  make<obj_mainmenu_jumpscare>(middle_x, middle_y);
  sound_event_one_shot("event:/sfx/enemies/jumpscare");
}

void obj_mainmenu::turn_on_lamp() {
  state = flickers;
  visualselect = -1;
  darkcount = 7;   // six changes make three blackouts; the seventh only leaves the lamp on
  darkbuffer = 5;  // frames until the first change
  jumpscarecount = 0;
  sound_event_one_shot("event:/sfx/ui/lightswitch");
  sound_event_instance_set_parameter(music_of_room(), "state", 1);
}

// The lamp goes on and off until `darkcount` is 0. The player can choose a moment after the last change.
void obj_mainmenu::flicker() {
  if (darkbuffer > 0) --darkbuffer;
  else if (darkcount > 0) switch_lamp();
  else begin_to_choose();
}

void obj_mainmenu::switch_lamp() {
  constexpr int until_he_can_choose = 40;  // frames
  --darkcount;
  const bool stays_on = darkcount == 0;
  dark = !stays_on && !dark;
  if (stays_on) darkbuffer = until_he_can_choose;
  else if (dark) darkbuffer = 2 + chance_of_looks.whole(0, 3);
  else darkbuffer = 6 + chance_of_looks.whole(0, 5);
}

void obj_mainmenu::begin_to_choose() {
  state = chooses;
  currentselect = visualselect = 0;
  frame = 0;
  frame_speed = 0.35;
}
