#pragma once

#include "level/objects/passages/doors.h"

// A door of the mode `global.skorvchallenge`, which nothing switches on any more. Outside that mode it removes itself.
struct obj_skorvchallengedoor : Door {
  KIND(obj_skorvchallengedoor, Door)
  TOUCHES(obj_player)
  obj_skorvchallengedoor();
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
};
