#pragma once
// The level select of an earlier edition: two entries, the first of which opens a list of levels to start in.

#include "input/keys.h"
#include "engine/world.h"

struct obj_menuselections : Instance, Keys {
  KIND(obj_menuselections, Instance)
  int optionselect = 0;  // 0 levels, 1 keys
  int b = 0;             // the level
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
