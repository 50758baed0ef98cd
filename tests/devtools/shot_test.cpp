/*
 * Calls take_shot with argument lists as a command line would give them, the output file last. The
 * tests cover a room that fails to load, fields given to a made object, and pictures taken midway
 * or at the end.
 */
#include "devtools/shot.h"

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/room.h"
#include "level/cycle/escape/lap_switches.h"
#include "rooms/rooms.h"

struct TakenShot : testing::Test {
  // Runs after a failed test too, so that no changed terrain, object or clock reaches the next
  // one.
  ~TakenShot() override {
    empty_world();
    set_game_rooms();  // with their own terrain again
    frame_clock.use_local_date();
  }
};

TEST_F(TakenShot, NeedsARoomThatCanBeRead) {
  set_terrain([](RoomData&) { throw RoomError("damaged"); });
  const std::string file = files::save_folder() / "out.txt";
  EXPECT_THROW(take_shot({"room=moves", file}), std::runtime_error);
  EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_F(TakenShot, AThingHasItsFieldsWhenItIsCreated) {
  const files::Path folder = files::save_folder();
  std::filesystem::create_directories(folder);
  take_shot({"room=moves", "frame=1", "make=obj_helltoggle,key=Checkpoint", folder / "out.txt"});
  EXPECT_TRUE(exists<obj_helltoggle>()) << "a switch that is created without its key removes itself";
}

TEST_F(TakenShot, APictureAmongTheKeysShowsTheSameAsOneAtTheEnd) {
  const std::string folder = files::save_folder();
  const std::string among_keys = folder + "/among_keys.png", at_the_end = folder + "/at_the_end.png";
  std::filesystem::create_directories(folder);
  draw::close_offscreen();  // as in a program that has drawn nothing yet
  take_shot({"room=moves", "keys=none*2 " + among_keys, folder + "/out.txt"});
  take_shot({"room=moves", "keys=none*2", at_the_end});
  // Compared inside EXPECT_TRUE, because EXPECT_EQ would print the bytes of both pictures on
  // failure.
  EXPECT_TRUE(files::read(among_keys).text == files::read(at_the_end).text) << "the two pictures differ";
}
