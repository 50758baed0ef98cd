#include "input/second_player.h"

#include <numbers>
#include <tuple>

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
  constexpr double dead_zone = 0.4, half_way = 0.5;
  input::set_dead_zone(slot, dead_zone);
  const double x = input::pad_axis(slot, pad::left_x), y = input::pad_axis(slot, pad::left_y);

  // Whether a key, or a button that does the same, is held and was pressed. `push` is how far the stick is pushed its
  // way: any push holds the key, half a push presses it.
  const auto read_key = [&](int key, std::initializer_list<int> buttons, double push = 0) -> std::pair<int, int> {
    bool held = input::down(key) || push > 0;
    bool pressed = input::pressed(key) || (push > half_way && !keys.stickpressed);
    for (int button : buttons) {
      held |= input::pad_down(slot, button - first_button);
      pressed |= input::pad_pressed(slot, button - first_button);
    }
    return {held, pressed};
  };
  using std::tie;
  constexpr int left_trigger = first_button + pad::trigger_left, right_trigger = first_button + pad::trigger_right;
  tie(keys.key_up, keys.key_up2) = read_key(global.key_upN, {global.key_upCN}, -y);
  tie(keys.key_down, keys.key_down2) = read_key(global.key_downN, {global.key_downCN}, y);
  tie(keys.key_right, keys.key_right2) = read_key(global.key_rightN, {global.key_rightCN}, x);
  tie(keys.key_left, keys.key_left2) = read_key(global.key_leftN, {global.key_leftCN}, -x);
  keys.key_left *= -1;
  keys.key_left2 *= -1;
  tie(keys.key_slap, keys.key_slap2) = read_key(global.key_slapN, {global.key_slapCN});
  tie(keys.key_taunt, keys.key_taunt2) = read_key(global.key_tauntN, {global.key_tauntCN});
  tie(keys.key_attack, keys.key_attack2) = read_key(global.key_attackN, {global.key_attackCN, right_trigger});
  tie(keys.key_chainsaw, keys.key_chainsaw2) = read_key(global.key_chainsawN, {global.key_chainsawCN, left_trigger});
  // Of these two, the short name is that of the press: see keys.h.
  tie(keys.key_jump2, keys.key_jump) = read_key(global.key_jumpN, {global.key_jumpCN});
  tie(std::ignore, keys.key_start) = read_key(global.key_startN, {global.key_startCN});

  if (state == states::Sjumpprep) aim_superjump(keys, x, y);
  keys.stickpressed = std::abs(x) > half_way || std::abs(y) > half_way;
}
