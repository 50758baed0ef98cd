#pragma once
// The screen that assigns keys and buttons to moves. The options menu opens it.

#include "engine/fields.h"
#include "engine/world.h"
#include "input/bindings.h"
#include "input/keys.h"

struct obj_keyconfig : Instance, Keys {
  KIND(obj_keyconfig, Instance)
  FIELDS(controller)
  bool controller = false;   // it assigns buttons of the pad; else keys
  static constexpr int back = -1;
  int key_select = back;     // the chosen row, or `back`
  double select_visual = 0;  // the row at the top of the list, which glides to the chosen one
  bool selecting = false;    // it waits for the key or button that is to be added
  int startbuffer = 2;       // frames for which "select" and "back" are ignored
  int addbuffer = 0;         // frames for which all keys are ignored

  void step() override;
  void draw_screen() override;

 private:
  qfn_input_key& binding_of(int row) const;
  void choose();
  void move_selection();
  void wait_for_a_key();
  void wait_for_a_button();
  void add(const qfn_input_action& action);
  void stop_waiting();
  void clear();
  void reset();
  bool all_needed_are_bound() const;
  void leave_if_complete();
  void draw_row(int row, double y) const;
  void draw_icons(int row, double y, double width) const;
};
