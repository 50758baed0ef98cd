/*
 * Checks that `textures_offload` puts up a loading screen that takes the player out of the game,
 * and that the player returns when the load or the room ends.
 */
#include "frame/loadingscreen.h"

#include "tests/log_book.h"
#include "tests/stage.h"

struct LoadingScreen : testing::Test {
  LogBook log;
};

TEST_F(LoadingScreen, StopsTheGameWhileItLoads) {
  Stage s({"P....", "#####"});
  s.run(2);
  obj_player1& player = s.player();
  // At this speed the player would move in the very next frame, so a y that stays the same proves
  // the stop.
  player.vsp = -11;  // a jump
  const double y = player.y;
  textures_offload({"hubgroup"});
  EXPECT_FALSE(exists<obj_player>());
  int frames = 0;
  for (; exists<obj_loadingscreen>() && frames < 100; ++frames) {
    EXPECT_EQ(player.y, y);
    s.run(1);
  }
  EXPECT_GE(frames, 2) << "a shorter load would prove nothing";
  EXPECT_LT(player.y, y);
}

TEST_F(LoadingScreen, ReleasesTheTexturesOfTheLastLoad) {
  Stage s({"....."});
  textures_offload({"hubgroup", "farmgroup"});
  s.run(100);
  // Textures stay until another load replaces them.
  EXPECT_EQ(log.text().find("Flushing"), std::string::npos);
  textures_offload({"spacegroup"});
  s.run(100);
  EXPECT_NE(log.text().find("Flushing texture: hubgroup\nFlushing texture: farmgroup\n"), std::string::npos);
}

TEST_F(LoadingScreen, GivesThePlayerBackWhenTheRoomEnds) {
  Stage s({"P....", "#####"});
  make<obj_loadingscreen>();
  restart_room();
  change_room_now();
  EXPECT_TRUE(exists<obj_player>());
}
