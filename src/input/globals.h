#pragma once

#include "engine/sprite.h"

// How keys and pads are read. Lives on through a new game.
struct InputSettings {
  double input_controller_deadzone = 0.4;
  double input_controller_deadzone_vertical = 0.1, input_controller_deadzone_horizontal = 0.1;  // held
  double input_controller_deadzone_press = 0.15;
  double gamepad_deadzone_superjump = 0.85, gamepad_deadzone_crouch = 0.65;
  bool gamepad_superjump = true, gamepad_groundpound = true;  // up and down also count as these moves
  bool keyboard_superjump = true, keyboard_groundpound = true;

  int key_jump = 90, key_jumpN = 76;  // of the older key menu: they end the lost-pad screen

  Sprite spr_gamepadbuttons, spr_joystick;  // the icons in use
};

// "mods.ini". Lives on through a new game.
struct Mods {
  bool mobile = false;  // the touch layer exists
  bool oldhud_combometer = false;
  int toppingals = 0;  // the older score display
  int characterselect = 0;
  int cindermoor = 0;  // ghosts follow from room to room
  int kestrune = 0;    // elevators between the floors, "tovrask" in the file
  int forcehalloween = 0;
  int optimizedbg = 1;
};
