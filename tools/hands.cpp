// Chance decides anew in each frame: `one_in(300)` comes true every five seconds or so.

#include "tools/hands.h"

#include "engine/draw.h"
#include "global.h"
#include "input/touch.h"

// The keys that are bound to this name or, on a pad, its buttons and sticks
static const auto& actions_for(bind::Name name, bool on_pad) {
  return qfn_input_get(on_pad ? name + bind::pad_twin : name).actions;
}

input::Snapshot Hands::next() {
  change_devices();
  input::Snapshot now = desk_;
  if (begins_restart()) restart_frame_ = 1;
  if (restart_frame_) {
    go_on_restarting(now);
    return now;
  }
  for (KeyHabit& habit : habits_) move(habit, now);
  if (luck_.one_in(300)) std::swap(habits_[0].binding, habits_[1].binding);  // swaps right and left
  press_stray_keys(now);
  return now;
}

void Hands::move(KeyHabit& habit, input::Snapshot& now) {
  --habit.frames_left;
  if (habit.frames_left <= 0) {
    habit.down = !habit.down;
    habit.frames_left = luck_.whole(1, habit.down ? habit.longest : habit.pause);
  }
  const bool leaves_menus = habit.binding == bind::player_slap || habit.binding == bind::menu_start;
  if (leaves_menus && global.pause && !luck_.one_in(10)) return;  // mostly stays in a menu, to reach its deeper pages
  if (habit.down && device_ != touching) press(now, habit.binding);
}

void Hands::press_stray_keys(input::Snapshot& now) {
  if (luck_.one_in(300)) now.down.set(luck_.one_in(2) ? key::enter : luck_.whole(1, 255));
  if (luck_.one_in(100)) now.typed[0] = static_cast<char>(luck_.whole('\b', '~'));
}

// Restarts the level by the menu now and then, which chance alone hardly ever does.
bool Hands::begins_restart() { return !restart_frame_ && global.leveltorestart && luck_.one_in(2000); }
void Hands::go_on_restarting(input::Snapshot& now) {
  static constexpr bind::Name restart[] = {bind::menu_start, bind::menu_down, bind::menu_down, bind::menu_select};
  constexpr int apart = 8;  // frames from key to key
  const std::size_t pressed = restart_frame_ / apart;
  if (restart_frame_ % apart == 0) press(now, restart[pressed - 1]);
  const bool was_the_last = pressed == std::size(restart);
  restart_frame_ = was_the_last ? 0 : restart_frame_ + 1;
}

void Hands::press(input::Snapshot& now, bind::Name name) {
  input::PadState& pad = now.pads[slot];
  for (const qfn_input_action& action : actions_for(name, device_ == buttons)) {
    if (action.type == action.key) now.down.set(action.value);
    else if (!pad.connected) continue;
    else if (action.type == action.button) pad.down |= 1 << (action.value - first_button);
    else pad.axis[action.value - first_axis] = static_cast<float>(action.joystick_direction * luck_.real(0.3, 1));
  }
}

// Chooses a place, often on one of the touch buttons if they are shown.
void Hands::aim(float& x, float& y) {
  const auto* touch = first<obj_touch>();
  const obj_touch::Area all{0, 0, double(draw::width()), double(draw::height())};
  const bool at_a_button = touch && touch->visible && luck_.one_in(2);
  const obj_touch::Area area = at_a_button ? touch->area(luck_.one_of(touch_pieces), *touch) : all;
  x = static_cast<float>(area.x + luck_.real(0, area.width));
  y = static_cast<float>(area.y + luck_.real(0, area.height));
}

void Hands::take_up_a_device() {
  device_ = luck_.one_of({keys, keys, buttons, touching});
  desk_.pads[slot].connected |= device_ == buttons;
}

void Hands::change_devices() {
  if (luck_.one_in(1000)) take_up_a_device();
  if (luck_.one_in(2000)) desk_.pads[slot].connected = !desk_.pads[slot].connected;
  if (luck_.one_in(3000)) desk_.focused = !desk_.focused;
  if (luck_.one_in(3000)) {
    desk_.window_width = static_cast<std::uint16_t>(luck_.whole(1, 4000));
    desk_.window_height = static_cast<std::uint16_t>(luck_.whole(1, 2200));
  }
  touch_screen();
  if (luck_.one_in(30)) move_mouse();
}

void Hands::touch_screen() {
  for (input::Touch& touch : desk_.touches) {
    if (!luck_.one_in(touch.down ? 30 : 60)) continue;
    touch.down = !touch.down && device_ == touching;
    aim(touch.x, touch.y);
  }
}

void Hands::move_mouse() {
  aim(desk_.mouse_x, desk_.mouse_y);
  desk_.mouse_down = static_cast<std::uint8_t>(luck_.one_in(4) ? luck_.whole(0, 7) : 0);
  desk_.wheel = static_cast<std::int8_t>(luck_.whole(-1, 1));
}
