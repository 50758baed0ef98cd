#include "devtools/shot.h"

#include <gtest/gtest.h>

#include "engine/room.h"
#include "rooms/rooms.h"

TEST(Shot, NeedsARoomThatCanBeRead) {
  set_terrain([](RoomData&) { throw RoomError("damaged"); });
  const std::string file = files::save_folder() / "out.txt";
  EXPECT_THROW(take_shot({"room=moves", file}), std::runtime_error);
  EXPECT_FALSE(std::filesystem::exists(file));
  set_game_rooms();
}
