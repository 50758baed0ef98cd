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
