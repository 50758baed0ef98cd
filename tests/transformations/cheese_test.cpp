/*
 * Two edge cases of the rolling cheese ball on slopes, and the two jump heights of the cheese
 * player. The ball tests set the state by hand, while the last one takes the form from its giver.
 */
#include "frame/solids.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST(CheeseBall, BecomesACrawlingPlayerAtTheBackOfASlope) {
  Stage s({"..........",
           "..........",
           ".P....\\...",
           "##########"});
  s.run(3).player().state = states::cheeseball;
  s.play("none?cheesepep");  // fails if this state does not come
}

TEST_F(InAHall, ACheeseBallThatBouncesJustBelowTheTopOfASlopeStillLeapsOffIt) {
  constexpr int wide = 8 * cell, high = 2 * cell;
  // The slope is 8 cells wide and 2 high, so this puts its foot on the floor.
  auto& slope = make<obj_slope>(player.x, standing_y + floor_below - high);
  slope.scale_x = 8;
  slope.scale_y = 2;
  player.x = slope.x + wide - 80;
  player.y -= high - 10;  // right above the slope
  player.state = states::cheeseball;
  player.movespeed = 8;
  player.cheeseballbounce = true;
  // Upward speed is negative, so the smallest vsp of the 20 frames is the fastest rise.
  double fastest_rise = 0;
  s.play("none*20", [&](const obj_player& ball) { fastest_rise = std::min(fastest_rise, ball.vsp); });
  constexpr double bounce = -6;  // a leap is twice as fast
  // The limit is -9, between a bounce at -6 and a leap at -12.
  EXPECT_LT(fastest_rise, 1.5 * bounce);
}

TEST_F(InAHall, ACheesePlayerHopsOnATapAndJumpsWithTheKeyHeld) {
  give(s, "cheese");
  constexpr int low_hop = 13, full_jump = 132;  // pixels
  for (const auto& [keys, rise] : {std::pair{"jump none*70", low_hop}, {"jump*70", full_jump}}) {
    double top = standing_y;
    s.play(keys, [&](const obj_player& now) { top = std::min<double>(top, now.y); });
    EXPECT_EQ(standing_y - top, rise) << keys;
  }
}

}  // namespace
