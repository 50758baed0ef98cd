#pragma once
// The level select behind the ruin of floor 1, for players with quick travel on. It has two entries, the first of which
// opens a list of levels of earlier plans. The player leaves it by the pause menu.

#include "input/keys.h"
#include "engine/world.h"

struct obj_menuselections : Instance, Keys {
  KIND(obj_menuselections, Instance)
  int optionselect = 0;  // 0 levels, 1 keys
  int b = 0;             // the chosen level
  bool levelselect = false;

  void create() override;
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  void choose_entry();
  void choose_level();
};

struct obj_cursor : Instance {
  KIND(obj_cursor, Instance)
  void create() override;
  void step() override;
};
