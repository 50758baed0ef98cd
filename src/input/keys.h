#pragma once

// The keys of one frame, as a player or a menu reads them. A value is 1 if the key is active, else 0. Only left is -1,
// so that `key_left + key_right` is a direction.
//
// Take care with a 2 at the end of a name: `key_slap2` is pressed in this frame, but `key_jump2` is held.
struct Keys {
  // Held. With a 2 at the end: pressed in this frame.
  int key_up = 0, key_up2 = 0, key_down = 0, key_down2 = 0;
  int key_left = 0, key_left2 = 0, key_right = 0, key_right2 = 0;
  int key_slap = 0, key_slap2 = 0, key_taunt = 0, key_taunt2 = 0, key_attack = 0, key_attack2 = 0;
  int key_shoot = 0, key_shoot2 = 0, key_chainsaw = 0, key_chainsaw2 = 0;  // for weapons of earlier plans
  int key_superjump = 0;

  // The other way round: pressed in this frame. With a 2 at the end: held.
  int key_jump = 0, key_jump2 = 0;
  int key_groundpound = 0, key_groundpound2 = 0;
  int key_start = 0;

  double key_left_axis = 0, key_right_axis = 0, key_up_axis = 0, key_down_axis = 0;  // how far the stick is pushed
  bool stickpressed = false;  // the second player's stick is still pushed, so that one push is one press

  // In menus only
  int key_back = 0;  // pressed
  int key_delete = 0, key_delete2 = 0, key_quit = 0, key_quit2 = 0;  // held, and pressed
};
