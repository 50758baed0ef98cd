#pragma once

#include "engine/sprite.h"

// How keys and pads are read. A new game does not reset it.
struct InputSettings {
  double input_controller_deadzone = 0.4;
  double input_controller_deadzone_vertical = 0.1, input_controller_deadzone_horizontal = 0.1;  // beyond: held
  double input_controller_deadzone_press = 0.15;  // beyond: pressed
  double gamepad_deadzone_superjump = 0.85, gamepad_deadzone_crouch = 0.65;
  bool gamepad_superjump = true, gamepad_groundpound = true;  // up and down also count as these moves
  bool keyboard_superjump = true, keyboard_groundpound = true;

  int key_jump = 90;  // chooses the keyboard after a pad was lost
  // The second player's keys and pad buttons, see second_player.h.
  int key_upN = 87, key_rightN = 68, key_leftN = 65, key_downN = 83, key_jumpN = 76, key_slapN = 75, key_tauntN = 79,
      key_shootN = 73, key_attackN = 74, key_startN = 80, key_chainsawN = 77;
  int key_upCN = 32781, key_rightCN = 32784, key_leftCN = 32783, key_downCN = 32782, key_jumpCN = 32769,
      key_slapCN = 32771, key_tauntCN = 32772, key_shootCN = 32770, key_attackCN = 32774, key_startCN = 32778,
      key_chainsawCN = 32773;

  Sprite spr_gamepadbuttons, spr_joystick;  // the icons in use
};

// The settings of "mods.ini". A new game does not reset them.
struct Mods {
  bool oldhud_combometer = false;
  int toppingals = 0;  // the older score display
  int characterselect = 0;  // a save opens with the choice of a character
  int cindermoor = 0;  // ghosts follow from room to room
  int kestrune = 0;    // elevators between the floors
  int forcehalloween = 0;  // autumn's street is open all year
  int optimizedbg = 1;
};
