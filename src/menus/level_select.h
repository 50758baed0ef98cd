#pragma once
// The level select behind the ruin of floor 1, for players with quick travel on. It has two entries, the first of which
// opens a list of levels of earlier plans. The player leaves it by the pause menu.

#include "engine/world.h"
#include "input/keys.h"

struct obj_menuselections : Instance, Keys {
  KIND(obj_menuselections, Instance)
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  enum { levels_entry, keys_entry } optionselect = levels_entry;
  bool levelselect = false;  // the list of levels is open
  int chosen_level = 0;      // its place in that list
  void choose_entry();
  void choose_level();
};

// The hand that points at one of the two entries
struct obj_cursor : Instance {
  KIND(obj_cursor, Instance)
  obj_cursor();
  void step() override;
};
