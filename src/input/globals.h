#pragma once

#include "engine/input.h"
#include "engine/sprite.h"

// The options file holds a button of a pad as the number `first_button + pad::face1`, and an axis of its sticks as
// `first_axis + pad::left_x`.
inline constexpr int first_button = 32769, first_axis = 32785;

// How keys and pads are read. A new game does not reset it.
struct InputSettings {
  // How far a stick is pushed, from 0 to 1
  double input_controller_deadzone = 0.4;             // a smaller push counts as none
  double input_controller_deadzone_vertical = 0.1;    // beyond it, up or down is held
  double input_controller_deadzone_horizontal = 0.1;  // beyond it, left or right is held
  double input_controller_deadzone_press = 0.15;      // beyond it, a direction is pressed
  // These two are no dead zones, but leniencies: how loosely the stick may be held once the move has begun. 0 demands a
  // firm push.
  double gamepad_deadzone_superjump = 0.85;  // up, while a super jump is prepared
  double gamepad_deadzone_crouch = 0.65;     // down, while the player ducks

  bool gamepad_superjump = true, gamepad_groundpound = true;  // up and down also count as these moves
  bool keyboard_superjump = true, keyboard_groundpound = true;

  int key_jump = 'Z';  // the jump key of an older key screen; it still chooses the keyboard after a pad was lost

  // The second player's keys, whose names end in N, and the buttons of his pad, whose names end in CN
  int key_upN = 'W', key_upCN = first_button + pad::up;
  int key_downN = 'S', key_downCN = first_button + pad::down;
  int key_leftN = 'A', key_leftCN = first_button + pad::left;
  int key_rightN = 'D', key_rightCN = first_button + pad::right;
  int key_jumpN = 'L', key_jumpCN = first_button + pad::face1;
  int key_slapN = 'K', key_slapCN = first_button + pad::face3;
  int key_attackN = 'J', key_attackCN = first_button + pad::shoulder_right;
  int key_shootN = 'I', key_shootCN = first_button + pad::face2;
  int key_tauntN = 'O', key_tauntCN = first_button + pad::face4;
  int key_startN = 'P', key_startCN = first_button + pad::start;
  int key_chainsawN = 'M', key_chainsawCN = first_button + pad::shoulder_left;

  Sprite spr_gamepadbuttons, spr_joystick;  // the icons in use
};
