#pragma once

#include <vector>

#include "engine/files.h"
#include "engine/room.h"

// Enters the rooms of `scr_getallrooms`, all but the last, one every five frames, and names each in the log, so that
// its faults show there. The save stays as it was, and notifications are dropped meanwhile.
struct obj_roomcheck : Instance {
  KIND(obj_roomcheck, Instance)
  std::vector<Room> room_arr;
  std::size_t room_pos = 0;  // of the next room

  void create() override;
  void clean_up() override;
  void step() override;
  void alarm(int which) override;

 private:
  Ini save_;
};
