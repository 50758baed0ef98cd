#pragma once

#include <vector>

#include "engine/files.h"
#include "engine/room.h"

// Enters all rooms but the last, one every five frames, and names each in the log: what a room does
// wrong shows at once. Rooms that save progress do it in vain: the save stays as it was, and nobody
// is to push a notification while a checker lives.
struct obj_roomcheck : Instance {
  KIND(obj_roomcheck, Instance)
  std::vector<Room> room_arr;
  std::size_t room_pos = 0;  // the next one

  void create() override;
  void clean_up() override;
  void step() override;
  void alarm(int which) override;

 private:
  Ini save_;
};
