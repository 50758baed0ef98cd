#pragma once
// Named bindings: which keys, buttons and sticks do what. Each exists twice, for the keyboard and for the pad; `held`
// and `pressed` ask both. Players and menus read them through read.h.
//
//   if (pressed(bind::menu_reset_binds)) ...   the same answer throughout a frame
//   qfn_input_get(bind::player_jump).actions = {...};
//   qfn_input_ini_write(options, bind::player_jump);

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "input/globals.h"

class Ini;

namespace bind {
// The bindings of the keyboard
enum Name : int {
  menu_reset_binds, menu_up, menu_down, menu_left, menu_right, menu_start, menu_select, menu_back, menu_delete,
  menu_quit, player_up, player_right, player_left, player_down, player_jump, player_slap, player_taunt,
  player_shoot, player_attack, player_groundpound, player_superjump, count
};

// A binding of one device: `player_jump` is the keyboard's, `on_pad(player_jump)` the pad's.
using OfDevice = int;
constexpr OfDevice on_pad(Name name) { return name + count; }
inline constexpr int all = 2 * count;
}  // namespace bind

// One thing that a player can press: a key, a pad's button, or one side of a stick.
struct qfn_input_action {
  enum Type : int { key, button, stick };
  Type type = key;
  int value = 0;               // a key's code, `first_button` + a button, or `first_axis` + an axis of a stick
  int joystick_direction = 0;  // -1 left or up, 1 right or down, 0 either

  bool pressed = false, held = false, released = false;
  double axis_value = 0;
  bool stickpressed = false;  // the stick is still pushed, so that one push is one press

  void update(int device);
  bool same(const qfn_input_action& other) const {
    return type == other.type && value == other.value && joystick_direction == other.joystick_direction;
  }
};

// A binding: all the keys, buttons and sticks that do the same. Any of them holds it.
struct qfn_input_key {
  std::vector<qfn_input_action> actions;
  bool pressed = false, held = false, released = false;
  bool under_finger = false;  // a finger on the screen holds it, whatever its keys are

  void update(int device);
  void put_finger(bool down);  // tells, every frame after `update`, whether a finger holds it
};

qfn_input_key& qfn_input_get(bind::OfDevice binding);

bool held(bind::Name name);
bool pressed(bind::Name name);
void hide_presses();  // until the frame ends, no binding and no key counts as pressed

// Updates all bindings from the keyboard, and from a pad if `device` is the slot of one.
void qfn_input_update(int device);
// The same for the player's device, but only once a frame: a second update would lose the press of a stick. `held` and
// `pressed` call it themselves.
void update_bindings_once();

// ---- Defaults, and the options file (stored_bindings.cpp) --------------------------------------
//
// "0,38,2,32786,-1," is the key (0) up and the stick (2) pushed up (-1): each action has its type, its value and, for
// a stick, its direction.

const std::vector<qfn_input_action>& default_actions(bind::OfDevice binding);

std::string qfn_input_serialize(const std::vector<qfn_input_action>& actions);
std::optional<std::vector<qfn_input_action>> qfn_input_deserialize(std::string_view text);  // unset if it is damaged
void qfn_input_ini_write(Ini& options, bind::OfDevice binding);

void scr_initinput(const Ini& options);  // reads all bindings and the settings of sticks and moves, or their defaults
void set_controller_config();            // writes the settings of sticks and moves into the save system's options
