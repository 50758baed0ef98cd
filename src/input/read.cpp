#include "input/read.h"

#include "engine/input.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "states.h"

// The player's keys do not change while a command is typed or picked, or while the game is about to start over.
static bool nobody_plays() { return global.console_active || global.padmenu_active || global.softlocked; }

// How far a stick is pushed in the direction of a binding: negative to the left and upwards, 0 if it is not
static double scr_get_move_axis(bind::Name name) {
  for (const qfn_input_action& action : qfn_input_get(bind::on_pad(name)).actions) {
    const bool points_the_other_way = action.axis_value * action.joystick_direction < 0;
    if (action.axis_value != 0 && !points_the_other_way) return action.axis_value;
  }
  return 0;
}

// Which fields are presses, and which are held keys, differs from key to key: see keys.h.
void scr_getinput(Keys& keys) {
  if (nobody_plays()) return;

  keys.key_up = held(bind::player_up);
  keys.key_up2 = pressed(bind::player_up);
  keys.key_down = held(bind::player_down);
  keys.key_down2 = pressed(bind::player_down);
  keys.key_left = -held(bind::player_left);
  keys.key_left2 = -pressed(bind::player_left);
  keys.key_right = held(bind::player_right);
  keys.key_right2 = pressed(bind::player_right);
  keys.key_jump = pressed(bind::player_jump);
  keys.key_jump2 = held(bind::player_jump);
  keys.key_slap = held(bind::player_slap);
  keys.key_slap2 = pressed(bind::player_slap);
  keys.key_taunt = held(bind::player_taunt);
  keys.key_taunt2 = pressed(bind::player_taunt);
  keys.key_attack = held(bind::player_attack);
  keys.key_attack2 = pressed(bind::player_attack);
  keys.key_superjump = held(bind::player_superjump);
  keys.key_groundpound = pressed(bind::player_groundpound);
  keys.key_groundpound2 = held(bind::player_groundpound);
  keys.key_start = pressed(bind::menu_start);

  keys.key_left_axis = scr_get_move_axis(bind::player_left);
  keys.key_right_axis = scr_get_move_axis(bind::player_right);
  keys.key_up_axis = scr_get_move_axis(bind::player_up);
  keys.key_down_axis = scr_get_move_axis(bind::player_down);
}

// True if a stick is still pushed far enough for a move that it holds. The leniency lowers `firm_push`. With a
// leniency above that, a stick that is pushed only sideways holds the move, too.
static bool still_held(bind::Name name, double leniency) {
  constexpr double firm_push = 0.8;
  static constexpr pad::Axis other_axis[pad::axes] = {pad::left_y, pad::left_x, pad::right_y, pad::right_x};
  for (const qfn_input_action& action : qfn_input_get(bind::on_pad(name)).actions) {
    if (action.type != qfn_input_action::stick) continue;
    const pad::Axis across = other_axis[action.value - first_axis];  // of the same stick
    const bool off_centre = action.axis_value != 0 || input::pad_axis(player_device(), across) != 0;
    const double push = name == bind::player_up ? -action.axis_value : action.axis_value;
    if (off_centre && push >= firm_push - leniency) return true;
  }
  return false;
}

void scr_getinput(Keys& keys, int state) {
  scr_getinput(keys);
  if (nobody_plays()) return;
  if (state == states::Sjumpprep)
    keys.key_up |= still_held(bind::player_up, global.gamepad_deadzone_superjump);
  if (state == states::crouch || state == states::ratmountcrouch)
    keys.key_down |= still_held(bind::player_down, global.gamepad_deadzone_crouch);
}

void scr_menu_getinput(Keys& keys) {
  keys.key_up = held(bind::menu_up);
  keys.key_up2 = pressed(bind::menu_up);
  keys.key_down = held(bind::menu_down);
  keys.key_down2 = pressed(bind::menu_down);
  keys.key_left = -held(bind::menu_left);
  keys.key_left2 = -pressed(bind::menu_left);
  keys.key_right = held(bind::menu_right);
  keys.key_right2 = pressed(bind::menu_right);
  keys.key_start = pressed(bind::menu_start);
  keys.key_back = pressed(bind::menu_back);
  keys.key_jump = pressed(bind::menu_select);
  keys.key_jump2 = held(bind::menu_select);
  keys.key_delete = held(bind::menu_delete);
  keys.key_delete2 = pressed(bind::menu_delete);
  keys.key_quit = held(bind::menu_quit);
  keys.key_quit2 = pressed(bind::menu_quit);
  // A key that is bound to "select" and to "back" only selects. Otherwise it would leave each page that it opens.
  if (keys.key_jump) keys.key_back = 0;
}

// ---- Moves with a key of their own -------------------------------------------------------------

static bool up_jumps() { return plays_with_pad() ? global.gamepad_superjump : global.keyboard_superjump; }
static bool down_pounds() { return plays_with_pad() ? global.gamepad_groundpound : global.keyboard_groundpound; }
bool scr_check_superjump(const Keys& keys) { return (up_jumps() && keys.key_up) || keys.key_superjump; }
bool scr_check_groundpound(const Keys& keys) { return (down_pounds() && keys.key_down2) || keys.key_groundpound; }
bool scr_check_groundpound2(const Keys& keys) { return (down_pounds() && keys.key_down) || keys.key_groundpound2; }

// ---- Anything on a pad -------------------------------------------------------------------------

PushedStick scr_check_joysticks(int device) {
  constexpr double half_way = 0.5;
  for (int axis = 0; axis < pad::axes; ++axis) {
    const double value = input::pad_axis(device, static_cast<pad::Axis>(axis));
    if (std::abs(value) > half_way) return {first_axis + axis, sign(value)};
  }
  return {no_button, 0};
}

bool scr_checkanystick(int device, double threshold) {
  for (int axis = 0; axis < pad::axes; ++axis)
    if (std::abs(input::pad_axis(device, static_cast<pad::Axis>(axis))) > threshold) return true;
  return false;
}

int scr_checkanygamepad(int device) {
  // If several went down in the same frame, the first of these counts.
  static constexpr int order[pad::buttons] = {
      pad::face1, pad::face2, pad::face3, pad::face4, pad::shoulder_left, pad::trigger_left, pad::shoulder_right,
      pad::trigger_right, pad::select, pad::start, pad::stick_left, pad::stick_right, pad::up, pad::down, pad::left,
      pad::right};
  for (int button : order)
    if (input::pad_pressed(device, button)) return first_button + button;
  return no_button;
}
