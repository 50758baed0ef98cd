#pragma once
// Random input: presses bound keys on the keyboard or a pad, and touches the screen. Now and then it unplugs the pad,
// changes the window's size or focus, types and clicks. Chance decides anew in each frame: `one_in(300)` comes true
// every five seconds or so.

#include "engine/draw.h"
#include "engine/input.h"
#include "engine/numbers.h"
#include "global.h"
#include "input/bindings.h"
#include "input/touch.h"

class Hands {
 public:
  explicit Hands(unsigned seed) : luck_(seed) { take_up_a_device(); }

  input::Snapshot next() {
    change_devices();
    input::Snapshot now = desk_;
    if (begins_restart()) restart_frame_ = 1;
    if (restart_frame_) {
      go_on_restarting(now);
      return now;
    }
    for (Finger& finger : fingers_) move(finger, now);
    if (luck_.one_in(300)) std::swap(fingers_[0].binding, fingers_[1].binding);  // swaps right and left
    press_stray_keys(now);
    return now;
  }

 private:
  struct Finger {
    bind::Name binding;
    int longest, pause;  // frames for which it is down and up at most: some keys are held, as in a run, others tapped
    bool down = false;
    int left = 0;  // frames until the finger goes up or down
  };
  // binding, longest, pause
  Finger fingers_[18] = {{bind::player_right, 300, 60},      {bind::player_left, 60, 300},
                         {bind::player_up, 40, 200},         {bind::player_down, 40, 200},
                         {bind::player_attack, 400, 60},     {bind::player_jump, 30, 100},
                         {bind::player_slap, 10, 150},       {bind::player_taunt, 5, 200},
                         {bind::player_shoot, 10, 500},      {bind::player_groundpound, 10, 500},
                         {bind::player_superjump, 60, 1000}, {bind::menu_start, 5, 2000},
                         {bind::menu_select, 10, 300},       {bind::menu_up, 10, 300},
                         {bind::menu_down, 10, 300},         {bind::menu_left, 10, 1000},
                         {bind::menu_right, 10, 1000},       {bind::menu_reset_binds, 5, 2000}};
  enum { keys, buttons, touching } device_ = keys;
  static constexpr int slot = 2;  // of the pad
  input::Snapshot desk_;          // input that stays from frame to frame
  int restart_frame_ = 0;         // frames since the keys that restart the level began; 0: not now
  Chance luck_;

  void move(Finger& finger, input::Snapshot& now) {
    --finger.left;
    if (finger.left <= 0) {
      finger.down = !finger.down;
      finger.left = luck_.whole(1, finger.down ? finger.longest : finger.pause);
    }
    const bool leaves_menus = finger.binding == bind::player_slap || finger.binding == bind::menu_start;
    if (leaves_menus && global.pause && !luck_.one_in(10)) return;  // mostly stays in a menu, to reach its deeper pages
    if (finger.down && device_ < touching) press(now, finger.binding);
  }

  void press_stray_keys(input::Snapshot& now) {
    if (luck_.one_in(300)) now.down.set(luck_.one_in(2) ? key::enter : luck_.whole(1, 255));
    if (luck_.one_in(100)) now.typed[0] = static_cast<char>(luck_.whole('\b', '~'));
  }

  // Restarts the level by the menu now and then, which chance alone hardly ever does.
  bool begins_restart() { return !restart_frame_ && global.leveltorestart && luck_.one_in(2000); }
  void go_on_restarting(input::Snapshot& now) {
    static constexpr bind::Name restart[] = {bind::menu_start, bind::menu_down, bind::menu_down, bind::menu_select};
    constexpr int apart = 8;  // frames from key to key
    const std::size_t pressed = restart_frame_ / apart;
    if (restart_frame_ % apart == 0) press(now, restart[pressed - 1]);
    const bool was_the_last = pressed == std::size(restart);
    restart_frame_ = was_the_last ? 0 : restart_frame_ + 1;
  }

  // The keys that are bound to this name or, while a pad is played, its buttons and sticks
  const auto& actions_for(bind::Name name) const {
    return qfn_input_get(device_ == buttons ? name + bind::pad_twin : name).actions;
  }

  void press(input::Snapshot& now, bind::Name name) {
    input::PadState& pad = now.pads[slot];
    for (const qfn_input_action& action : actions_for(name)) {
      if (action.type == action.key) now.down.set(action.value);
      else if (!pad.connected) continue;
      else if (action.type == action.button) pad.down |= 1 << (action.value - first_button);
      else pad.axis[action.value - first_axis] = static_cast<float>(action.joystick_direction * luck_.real(0.3, 1));
    }
  }

  // Chooses a place, often on one of the touch buttons if they are shown.
  void aim(float& x, float& y) {
    const auto* touch = first<obj_touch>();
    const obj_touch::Area all{0, 0, double(draw::width()), double(draw::height())};
    const bool at_a_button = touch && touch->visible && luck_.one_in(2);
    const obj_touch::Area area = at_a_button ? touch->area(luck_.one_of(touch_pieces), *touch) : all;
    x = static_cast<float>(area.x + luck_.real(0, area.width));
    y = static_cast<float>(area.y + luck_.real(0, area.height));
  }

  void take_up_a_device() {
    device_ = luck_.one_of({keys, keys, buttons, touching});
    desk_.pads[slot].connected |= device_ == buttons;
  }

  void change_devices() {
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

  void touch_screen() {
    for (input::Touch& touch : desk_.touches) {
      if (!luck_.one_in(touch.down ? 30 : 60)) continue;
      touch.down = !touch.down && device_ == touching;
      aim(touch.x, touch.y);
    }
  }

  void move_mouse() {
    aim(desk_.mouse_x, desk_.mouse_y);
    desk_.mouse_down = static_cast<std::uint8_t>(luck_.one_in(4) ? luck_.whole(0, 7) : 0);
    desk_.wheel = static_cast<std::int8_t>(luck_.whole(-1, 1));
  }
};
