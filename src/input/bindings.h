#pragma once
// Named bindings: which keys, buttons and sticks do what. Each exists twice, for the keyboard and for
// the pad; whoever asks for one gets both. Players and menus read them through read.h.
//
//   if (pressed(bind::menu_reset_binds)) ...   in every frame the same answer to everybody
//   qfn_input_get(bind::player_jump).actions = {...};  qfn_input_ini_write(options, bind::player_jump);

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Ini;

// A binding by its name; with `pad_twin` added, what the pad does for it.
namespace bind {
enum Name : int {
  menu_reset_binds, menu_up, menu_down, menu_left, menu_right, menu_start, menu_select, menu_back, menu_delete,
  menu_quit, player_up, player_right, player_left, player_down, player_jump, player_slap, player_taunt,
  player_shoot, player_attack, player_groundpound, player_superjump, names
};
inline constexpr int pad_twin = names, all = 2 * names;
}  // namespace bind

// A key, a pad's button, or one side of a stick. `value` is what the options file holds.
struct qfn_input_action {
  enum Type : int { key, button, stick };
  int type = key;
  int value = 0;               // a key's code; first_button + a button; first_axis + an axis
  int joystick_direction = 0;  // -1 left or up, 1 right or down, 0 either

  bool pressed = false, held = false, released = false;
  double axis_value = 0;
  bool stickpressed = false;  // one push is one press

  void update(int device);
  bool same(const qfn_input_action& other) const {
    return type == other.type && value == other.value && joystick_direction == other.joystick_direction;
  }
};
inline constexpr int first_button = 32769, first_axis = 32785;

struct qfn_input_key {
  std::vector<qfn_input_action> actions;
  bool pressed = false, held = false, released = false;
  bool touched = false;  // held by a finger on the screen, whatever its keys are

  void update(int device);
  void touch(bool held);  // in each frame after the update
};

qfn_input_key& qfn_input_get(int name);

bool held(bind::Name name);
bool pressed(bind::Name name);
void use_presses();  // of this frame: nobody after this finds one, by its binding or by its key

// Reads keys, and the pad of that slot if it is one, into all bindings.
void qfn_input_update(int device);
void bindings_of_this_frame();  // does so once a frame: a second time would lose a stick's push

// ---- In the options file: "1,32776,1,32774," ----------------------------------------------------

std::string qfn_input_serialize(const std::vector<qfn_input_action>& actions);
std::optional<std::vector<qfn_input_action>> qfn_input_deserialize(std::string_view text);  // nothing: damaged
void qfn_input_ini_write(Ini& options, int name);

void scr_initinput(const Ini& options);  // all bindings and how sticks are read; what is missing is as at first
void set_controller_config();            // how sticks are read, into the options text
