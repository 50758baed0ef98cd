#include "devtools/shot.h"

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/room.h"
#include "rooms/rooms.h"

TEST(Shot, NeedsARoomThatCanBeRead) {
  set_terrain([](RoomData&) { throw RoomError("damaged"); });
  const std::string file = files::save_folder() / "out.txt";
  EXPECT_THROW(take_shot({"room=moves", file}), std::runtime_error);
  EXPECT_FALSE(std::filesystem::exists(file));
  set_game_rooms();
}

TEST(Shot, TakesTheSamePictureOnTheWayToAText) {
  const std::string folder = files::save_folder(), on_the_way = folder + "/on_the_way.png", last = folder + "/last.png";
  std::filesystem::create_directories(folder);
  draw::close_offscreen();
  take_shot({"room=moves", "keys=none*2 " + on_the_way, folder + "/out.txt"});
  take_shot({"room=moves", "keys=none*2", last});
  EXPECT_TRUE(files::read(on_the_way).text == files::read(last).text);
}
