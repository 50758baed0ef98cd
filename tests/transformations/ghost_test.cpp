/*
 * Gives a ghost one dash pad and checks the picture, the facing and the speed of the dash that
 * follows. The first two tests steer with keys, while the last sets the stick's axes itself.
 */
#include "transformations/ghost.h"

#include "sprites.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AGhostsDashHasAPictureForEachDirection) {
  give(s, "ghost");
  make<obj_ghostdashpad>(player.x, player.y);
  // Headings to the left expect the pictures named for the right. The rows run on from one another
  // in a single dash, so their order matters.
  const std::pair<const char*, Sprite> headings[] = {
      {"up*40", spr_player_ghostdashup},         {"up+left*40", spr_player_ghostdashupright},
      {"left*40", spr_player_ghostdashright},    {"down+right*40", spr_player_ghostdashdownright},
      {"down*20", spr_player_ghostdashdown},     {"none", player.spr_ghostidle}};
  for (const auto& [keys, look] : headings) EXPECT_EQ(s.play(keys).player().sprite, look) << keys;
}

TEST_F(InAHall, AGhostKeepsItsFacingInADashStraightUpOrDown) {
  give(s, "ghost");
  make<obj_ghostdashpad>(player.x, player.y);
  EXPECT_EQ(s.play("left*20 up*40").player().xscale, -1);
  EXPECT_EQ(s.play("down*20").player().xscale, -1);
}

TEST_F(InAHall, AGhostsDashIsSlowerWithAHalfPushedStick) {
  give(s, "ghost");
  make<obj_ghostdashpad>(player.x, player.y);
  s.run(2);
  constexpr double top_speed = 8;  // after one pad
  // The left axis counts below zero, so half a push is 0.5 to the right and -0.5 to the left, and
  // the speeds expected are 4 and -4.
  for (const auto& [axis, direction] : {std::pair{&Keys::key_right_axis, 1}, {&Keys::key_left_axis, -1}}) {
    player.*axis = 0.5 * direction;
    for (int i = 0; i < 40; ++i) player.scr_player_ghost();  // a whole frame would read the stick anew
    EXPECT_EQ(player.hsp, top_speed / 2 * direction);
    // Without this the push to the right would still be there during the pass to the left.
    player.*axis = 0;
  }
}

}  // namespace
