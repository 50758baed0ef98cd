#include "transformations/jetpack.h"

#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/music.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/rides/rocket.h"

namespace {

TEST(Jetpack, PausesTheMusicForItsWhiteScreen) {
  Stage s(room_named("entrance_1"));
  const obj_player& player = s.play("none*30 none?normal none?ground").player();
  make<obj_noisejetpack>(player.x, player.y);
  const auto* music = s.find<obj_music>().music;
  ASSERT_TRUE(music);
  const auto music_rests = [&] {
    constexpr int rests = 2;  // the phase of the music in which it is silent
    return sound_event_instance_get_parameter(music->event, "state") == rests;
  };
  s.play("none?gottreasure none?actor");  // the player holds the jetpack up, and then glows on the white screen
  EXPECT_TRUE(music_rests());
  s.play("none?normal");
  EXPECT_FALSE(music_rests());
}

TEST_F(InAHall, TheJetpackIsTakenOnAWhiteScreen) {
  make<obj_noisejetpack>(player.x, player.y);
  s.play("none?gottreasure none?actor");
  constexpr int beside_player = 20, on_his_height = 400;  // pixels on the screen
  EXPECT_EQ(s.picture().at(beside_player, on_his_height), white);
  s.play("none?normal");
  EXPECT_TRUE(global.noisejetpack);
}

TEST_F(InAHall, TheJetpacksWhiteScreenShowsThePatternOnThePlayersClothes) {
  make<obj_noisejetpack>(player.x, player.y);
  s.play("none?gottreasure none?actor");
  destroy_all<obj_firemouthflame>();  // they may hide him
  const auto without_pattern = s.picture().rows;
  global.palettetexture = spr_pattern_hellflame;
  EXPECT_NE(s.picture().rows, without_pattern);
}

TEST_F(InAHall, TheJetpackFliesAndHovers) {
  global.noisejetpack = true;
  s.play("jump*10 none jump*60");  // a jump, and a flight off it
  constexpr double higher_than_any_jump = 600;  // pixels
  EXPECT_LT(player.y, standing_y - higher_than_any_jump);
  s.play("jump+down*30");
  EXPECT_LT(std::abs(player.vsp), 1) << "the player should hover";
  s.play("none?normal");
  EXPECT_FALSE(exists<obj_rocketdead>()) << "the player keeps the jetpack, so he drops no empty one";
}

}  // namespace
