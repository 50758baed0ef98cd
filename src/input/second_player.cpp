#include "input/second_player.h"

#include <numbers>

#include "engine/input.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "states.h"

void scr_initinput2(const Ini& options) {
  const InputSettings standard;
  const auto read = [&](int from, int to, const char* section, const char* key, int InputSettings::*value) {
    global.*value = static_cast<int>(number_within(from, to, options, "saveData.ini", section, key, standard.*value));
  };
  read(1, 255, "ControlsKeys", "jump", &InputSettings::key_jump);
  for (const SecondKey& one : second_keys) {
    read(1, 255, "ControlsKeys2", one.name, one.key);
    read(first_button, first_axis - 1, "ControllerButton", one.name, one.button);
  }
}

void scr_getinput2(Keys& keys, int state) {
  if (global.console_active || global.padmenu_active) return;
  const auto* devices = first<obj_inputAssigner>();
  const int slot = devices ? devices->player_input_device[1] : no_device;
  constexpr double dead_zone = 0.4, half_way = 0.5;
  input::set_dead_zone(slot, dead_zone);
  const double x = input::pad_axis(slot, pad::left_x), y = input::pad_axis(slot, pad::left_y);

  const auto read = [&](int& held, int& pressed, int key, std::initializer_list<int> buttons, double push = 0) {
    held = input::down(key) || push > 0;
    pressed = input::pressed(key) || (push > half_way && !keys.stickpressed);
    for (int button : buttons) {
      held |= input::pad_down(slot, button - first_button);
      pressed |= input::pad_pressed(slot, button - first_button);
    }
  };
  constexpr int left_trigger = first_button + pad::trigger_left, right_trigger = first_button + pad::trigger_right;
  // Held first, then pressed: for jump, the key with the 2 is the one that is held.
  read(keys.key_up, keys.key_up2, global.key_upN, {global.key_upCN}, -y);
  read(keys.key_down, keys.key_down2, global.key_downN, {global.key_downCN}, y);
  read(keys.key_right, keys.key_right2, global.key_rightN, {global.key_rightCN}, x);
  read(keys.key_left, keys.key_left2, global.key_leftN, {global.key_leftCN}, -x);
  keys.key_left *= -1;
  keys.key_left2 *= -1;
  read(keys.key_jump2, keys.key_jump, global.key_jumpN, {global.key_jumpCN});
  read(keys.key_slap, keys.key_slap2, global.key_slapN, {global.key_slapCN});
  read(keys.key_taunt, keys.key_taunt2, global.key_tauntN, {global.key_tauntCN});
  read(keys.key_attack, keys.key_attack2, global.key_attackN, {global.key_attackCN, right_trigger});
  read(keys.key_chainsaw, keys.key_chainsaw2, global.key_chainsawN, {global.key_chainsawCN, left_trigger});
  int start_held = 0;
  read(start_held, keys.key_start, global.key_startN, {global.key_startCN});

  if (state == states::Sjumpprep && (x != 0 || y != 0)) {
    const double angle = std::atan2(-y, x) * 180 / std::numbers::pi;  // 0 to the right, 90 up
    trace(angle);
    constexpr double nearly_level = 5;
    if (angle >= nearly_level && angle <= 180 - nearly_level) keys.key_up = 1;
  }
  keys.stickpressed = std::abs(x) > half_way || std::abs(y) > half_way;
}
