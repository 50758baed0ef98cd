#pragma once
// The screen that assigns keys and buttons to moves. The options menu opens it.

#include <vector>

#include "engine/fields.h"
#include "engine/world.h"
#include "input/bindings.h"
#include "input/keys.h"

struct obj_keyconfig : Instance, Keys {
  KIND(obj_keyconfig, Instance)
  FIELDS(controller)
  static constexpr int back = -1;  // in place of a row: the entry above the list, which closes the screen

  bool controller = false;  // assigns the pad's buttons; else keys
  int key_select = back;    // the chosen row, or `back`
  bool selecting = false;   // waits for a key or button, which is added to the chosen row

  void step() override;
  void draw_screen() override;

 private:
  int startbuffer = 2;       // frames for which "select" and "back" are ignored
  int addbuffer = 0;         // frames for which all keys are ignored
  double select_visual = 0;  // the row at the top of the list, which glides to the chosen one

  std::vector<qfn_input_action>& actions_of(int row) const;  // the keys or buttons that are assigned to the row
  void choose();
  void move_selection();
  void wait_for_a_key();
  void wait_for_a_button();
  void add(const qfn_input_action& action);
  void stop_waiting();
  void clear_row();
  void restore_defaults();
  bool all_needed_are_bound() const;
  void leave_if_complete();
  void draw_row(int row, double y) const;
  void draw_icons(int row, double y, double width) const;
  void draw_prompt() const;
};
