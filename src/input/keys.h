#pragma once

// What whoever reads the input knows of it: one a player, one a menu. 1 when active, else 0, but -1
// for the two left ones, so that `key_left + key_right` is a direction. The plain name is the hold,
// the one with a 2 the press of this frame; only of jump it is the other way round.
struct Keys {
  int key_up = 0, key_up2 = 0, key_down = 0, key_down2 = 0;
  int key_left = 0, key_left2 = 0, key_right = 0, key_right2 = 0;
  int key_jump = 0;   // pressed
  int key_jump2 = 0;  // held
  int key_slap = 0, key_slap2 = 0, key_taunt = 0, key_taunt2 = 0, key_attack = 0, key_attack2 = 0;
  int key_shoot = 0, key_shoot2 = 0, key_chainsaw = 0, key_chainsaw2 = 0;
  int key_superjump = 0, key_groundpound = 0;  // held, pressed
  int key_groundpound2 = 0;                    // held
  int key_start = 0;                           // pressed
  double key_left_axis = 0, key_right_axis = 0, key_up_axis = 0, key_down_axis = 0;  // how far the stick is
  int stickpressed = 0;

  // In menus only
  int key_back = 0, key_delete = 0, key_delete2 = 0, key_quit = 0, key_quit2 = 0;
};
