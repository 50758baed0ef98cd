#include "rooms/check.h"

#include <gtest/gtest.h>

TEST(Rooms, HoldNoTraps) {
  for (Room room : rooms_with_files())
    for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
}
