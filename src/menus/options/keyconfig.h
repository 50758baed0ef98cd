#pragma once
// The screen on which keys and buttons are given to moves. The options menu opens it.

#include "engine/world.h"
#include "input/bindings.h"
#include "input/keys.h"

struct obj_keyconfig : Instance, Keys {
  KIND(obj_keyconfig, Instance)
  bool controller = false;   // it is about the pad
  int key_select = -1;       // the row; -1: back
  double select_visual = 0;  // the row at the top of the list, on its way
  bool selecting = false;    // waits for what is to be added
  int startbuffer = 2;       // frames in which it hears neither "select" nor "back"
  int addbuffer = 0;         // frames in which it hears nothing

  void step() override;
  void draw_screen() override;
  FIELDS(controller)

 private:
  qfn_input_key& binding_of(int row) const;
  void choose();
  void wait_for_a_key();
  void wait_for_a_button();
  void add(const qfn_input_action& action);
  void call_off();  // the wait
  void clear();
  void reset();
  void leave();
  void draw_row(int row, double y) const;
};
