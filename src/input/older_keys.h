#pragma once
// Keys as an earlier edition had them: one for each move. The second player, who is parked, still plays
// with his.

#include "engine/world.h"
#include "input/keys.h"

class Ini;
struct obj_player2;

void scr_initinput2(const Ini& options);
void scr_getinput2(obj_player2& player);

// Their menu. Nothing opens it.
struct obj_keyconfigOLD : Instance, Keys {
  KIND(obj_keyconfigOLD, Instance)
  int player = 0;
  int key_select = -1;     // -1: back
  bool selecting = false;  // waits for a key
  void step() override;
  void draw_screen() override;
};
