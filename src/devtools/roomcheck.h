#pragma once

#include <optional>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"
#include "engine/world.h"

// Enters one room of `scr_getallrooms` after the other, and names each in the log, where its faults follow. The last of
// the list, the credits, is left out. The save stays as it was, and notifications are dropped meanwhile.
struct obj_roomcheck : Instance {
  KIND(obj_roomcheck, Instance)
  static constexpr int frames_in_room = 5;  // in which the room's faults show

  void create() override;
  void clean_up() override;
  void step() override;
  void alarm(int which) override;  // enters the next room

 private:
  enum Alarms { goes_on };
  std::vector<Room> room_arr;
  std::size_t room_pos = 0;  // index of the next room
  Ini save;                  // as it was at the start

  std::optional<Room> take_next_room();  // without a value after the last one
};
