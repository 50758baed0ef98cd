#pragma once
// Reads the input into the Keys of a player or a menu, once a frame.

#include "input/keys.h"

void scr_getinput(Keys& keys, int state);  // for the player, whose state decides how loosely a stick may be held
void scr_getinput(Keys& keys);             // the same keys, for the few screens that are played like a level
void scr_menu_getinput(Keys& keys);        // the keys of menus
inline void scr_init_input(Keys& keys) { keys = {}; }

// Moves that have a key of their own. If the player has set it so, up and down work for them, too.
bool scr_check_superjump(const Keys& keys);     // held
bool scr_check_groundpound(const Keys& keys);   // pressed
bool scr_check_groundpound2(const Keys& keys);  // held

// What is pressed on a pad. Buttons and axes have the numbers of the options file; `no_button` stands for none.
inline constexpr int no_button = -4;
int scr_checkanygamepad(int device);  // the number of a button that went down
struct PushedStick {
  int axis;       // `no_button` if no stick is pushed
  int direction;  // -1 left or up, 1 right or down
};
PushedStick scr_check_joysticks(int device);                 // the first stick that is pushed half way
bool scr_checkanystick(int device, double threshold = 0.5);  // whether any stick is pushed farther than that
