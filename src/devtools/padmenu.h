#pragma once
// The debug menu for a pad: both sticks pressed open it. Only in a program that runs with "-debug".

#include <vector>

#include "engine/world.h"
#include "input/keys.h"

struct obj_consoledebug : Instance, Keys {
  KIND(obj_consoledebug, Instance)
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  enum { closed, commands, arguments } state = closed;  // the list in which the cursor is
  int selected = 0;       // the command under the cursor
  int arg_select = 0;     // the choice under the cursor, for the next argument
  std::vector<int> args;  // the choices made so far: a place in the command's list for each argument
  int movebuffer = 0;     // frames until a held key moves the cursor on by itself

  void move_cursor(int& cursor, std::size_t places);
  void choose_command();
  void choose_argument();
  void run_chosen();
};
