#include "input/second_player.h"

#include <numbers>

#include "engine/input.h"
#include "frame/own_files.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "states.h"

void scr_initinput2(const Ini& options) {
  const InputSettings standard;
  const auto read_setting = [&](int from, int to, const char* section, const char* key, int InputSettings::*value) {
    global.*value = static_cast<int>(number_within(from, to, options, {"saveData.ini", section, key}, standard.*value));
  };
  constexpr int first_key = 1, last_key = 255;  // all codes of keys
  read_setting(first_key, last_key, "ControlsKeys", "jump", &InputSettings::key_jump);  // the first player's
  for (const SecondKey& one : second_keys) {
    read_setting(first_key, last_key, "ControlsKeys2", one.name, one.key);
    read_setting(first_button, first_axis - 1, "ControllerButton", one.name, one.button);
  }
}

static void read_keys_and_buttons(Keys& keys, int slot) {
  for (const SecondKey& one : second_keys) {
    const int key = global.*one.key, button = global.*one.button - first_button;
    if (one.held) keys.*one.held = input::down(key) || input::pad_down(slot, button);
    if (one.pressed) keys.*one.pressed = input::pressed(key) || input::pad_pressed(slot, button);
  }
  // The triggers also work for these two, whatever buttons are set.
  keys.key_attack |= input::pad_down(slot, pad::trigger_right);
  keys.key_attack2 |= input::pad_pressed(slot, pad::trigger_right);
  keys.key_chainsaw |= input::pad_down(slot, pad::trigger_left);
  keys.key_chainsaw2 |= input::pad_pressed(slot, pad::trigger_left);
}

// Any push of the stick holds its direction. Half a push presses it, but only once until the stick is let go.
static void read_stick(Keys& keys, double x, double y) {
  constexpr double half_way = 0.5;
  const auto push = [&keys](double way, int& held, int& pressed) {
    held |= way > 0;
    pressed |= way > half_way && !keys.stickpressed;
  };
  push(-y, keys.key_up, keys.key_up2);
  push(y, keys.key_down, keys.key_down2);
  push(x, keys.key_right, keys.key_right2);
  push(-x, keys.key_left, keys.key_left2);
  keys.stickpressed = std::abs(x) > half_way || std::abs(y) > half_way;
}

// Holds a super jump as long as the stick points upwards, be it only a little.
static void aim_superjump(Keys& keys, double x, double y) {
  if (x == 0 && y == 0) return;
  constexpr double nearly_level = 5;
  const double angle = std::atan2(-y, x) * 180 / std::numbers::pi;  // 0 to the right, 90 up
  trace("Angle of the second player's stick: ", angle);
  if (angle >= nearly_level && angle <= 180 - nearly_level) keys.key_up = 1;
}

void scr_getinput2(Keys& keys, int state) {
  if (global.console_active || global.padmenu_active) return;  // his keys stay as they were before
  const auto* devices = first<obj_inputAssigner>();
  const int slot = devices ? devices->player_input_device[1] : no_device;
  constexpr double dead_zone = 0.4;
  input::set_dead_zone(slot, dead_zone);
  const double x = input::pad_axis(slot, pad::left_x), y = input::pad_axis(slot, pad::left_y);

  read_keys_and_buttons(keys, slot);
  read_stick(keys, x, y);
  keys.key_left *= -1;  // left is the only negative one: see keys.h
  keys.key_left2 *= -1;
  if (state == states::Sjumpprep) aim_superjump(keys, x, y);
}
