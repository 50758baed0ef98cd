// Chance decides anew in each frame: `one_in(300)` comes true every five seconds or so.

#include "tools/random_input.h"

#include "engine/draw.h"
#include "global.h"
#include "input/touch.h"

input::Snapshot RandomInput::next() {
  if (luck_.one_in(1000)) take_up_a_device();
  if (luck_.one_in(2000)) lasting_.pads[slot].connected = !lasting_.pads[slot].connected;
  change_window();
  touch_screen();
  if (luck_.one_in(30)) move_mouse();

  input::Snapshot now = lasting_;
  if (planned_.empty() && global.leveltorestart && luck_.one_in(2000)) plan_restart();
  if (planned_.empty()) {
    press_by_chance(now);
  } else {
    if (planned_.front()) press(*planned_.front(), now);
    planned_.pop_front();
  }
  return now;
}

// ---- What stays from frame to frame ------------------------------------------------------------

void RandomInput::take_up_a_device() {
  device_ = luck_.one_of({keys, keys, buttons, touching});
  if (device_ == buttons) lasting_.pads[slot].connected = true;
}

void RandomInput::change_window() {
  if (luck_.one_in(3000)) lasting_.focused = !lasting_.focused;
  if (!luck_.one_in(3000)) return;
  lasting_.window_width = static_cast<std::uint16_t>(luck_.whole(1, 4000));
  lasting_.window_height = static_cast<std::uint16_t>(luck_.whole(1, 2200));
}

void RandomInput::touch_screen() {
  for (input::Touch& touch : lasting_.touches) {
    if (!luck_.one_in(touch.down ? 30 : 60)) continue;
    touch.down = !touch.down && device_ == touching;
    aim(touch.x, touch.y);
  }
}

void RandomInput::move_mouse() {
  aim(lasting_.mouse_x, lasting_.mouse_y);
  lasting_.mouse_down = static_cast<std::uint8_t>(luck_.one_in(4) ? luck_.whole(0, 7) : 0);
  lasting_.wheel = static_cast<std::int8_t>(luck_.whole(-1, 1));
}

// Chooses a place, often on one of the touch buttons if they are shown.
void RandomInput::aim(float& x, float& y) {
  const auto* touch = first<obj_touch>();
  const obj_touch::Area all{0, 0, double(draw::width()), double(draw::height())};
  const bool at_a_button = touch && touch->visible && luck_.one_in(2);
  const obj_touch::Area area = at_a_button ? touch->area(luck_.one_of(touch_pieces), *touch) : all;
  x = static_cast<float>(area.x + luck_.real(0, area.width));
  y = static_cast<float>(area.y + luck_.real(0, area.height));
}

// ---- Keys --------------------------------------------------------------------------------------

void RandomInput::press_by_chance(input::Snapshot& now) {
  follow(ahead_, now);
  follow(back_, now);
  for (Habit& habit : habits_) follow(habit, now);
  if (luck_.one_in(300)) std::swap(ahead_.binding, back_.binding);  // turns round
  if (luck_.one_in(300)) now.down.set(luck_.one_in(2) ? key::enter : luck_.whole(1, 255));  // often Enter, or any key
  if (luck_.one_in(100)) now.typed[0] = static_cast<char>(luck_.whole('\b', '~'));
}

void RandomInput::follow(Habit& habit, input::Snapshot& now) {
  --habit.frames_left;
  if (habit.frames_left <= 0) {
    habit.down = !habit.down;
    habit.frames_left = luck_.whole(1, habit.down ? habit.longest : habit.pause);
  }
  const bool leaves_menus = habit.binding == bind::player_slap || habit.binding == bind::menu_start;
  if (leaves_menus && global.pause && !luck_.one_in(10)) return;  // mostly stays in a menu, to reach its deeper pages
  if (habit.down && device_ != touching) press(habit.binding, now);
}

// Presses the keys of a binding or, on a pad, its buttons and sticks.
void RandomInput::press(bind::Name name, input::Snapshot& now) {
  input::PadState& pad = now.pads[slot];
  for (const qfn_input_action& action : qfn_input_get(device_ == buttons ? bind::on_pad(name) : name).actions) {
    if (action.type == action.key) now.down.set(action.value);
    else if (!pad.connected) continue;
    else if (action.type == action.button) pad.down |= 1 << (action.value - first_button);
    else pad.axis[action.value - first_axis] = static_cast<float>(action.joystick_direction * luck_.real(0.3, 1));
  }
}

// Restarts the level by the menu, which chance alone hardly ever does.
void RandomInput::plan_restart() {
  constexpr int frames_before_key = 7;
  for (const bind::Name name : {bind::menu_start, bind::menu_down, bind::menu_down, bind::menu_select}) {
    planned_.insert(planned_.end(), frames_before_key, std::nullopt);
    planned_.push_back(name);
  }
}
