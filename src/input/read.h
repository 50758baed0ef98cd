#pragma once
// What players and menus are told of the input, once a frame: keys.h is what they know afterwards.

#include <utility>

#include "input/keys.h"

void scr_getinput(Keys& keys, int state);  // as the first player, who is in that state
void scr_getinput(Keys& keys);             // as a player, for the few screens that are played
void scr_menu_getinput(Keys& keys);        // as a menu
inline void scr_init_input(Keys& keys) { keys = {}; }

// The moves that have a key of their own, and also go by up and down where the player wants that.
bool scr_check_superjump(const Keys& keys);
bool scr_check_groundpound(const Keys& keys);   // pressed
bool scr_check_groundpound2(const Keys& keys);  // held

// What is pressed on a pad, in the numbers of the options file; none: -4.
bool scr_checkanystick(int device, double threshold = 0.5);
int scr_checkanygamepad(int device);                  // the first button that went down
std::pair<int, int> scr_check_joysticks(int device);  // the first stick that is pushed, and its side
