#include "tests/transformations/in_a_hall.h"

namespace {

TEST(CheeseBall, EndsAtTheBackOfASlope) {
  Stage s({"..........", "..........", ".P....\\...", "##########"});
  s.run(3).player().state = states::cheeseball;
  s.play("none?cheesepep");
}

TEST_F(InAHall, ACheesePlayerHopsOnATapAndJumpsWithTheKeyHeld) {
  give(s, "cheese");
  for (const auto& [keys, rise] : {std::pair{"jump none*70", 13}, {"jump*70", 132}}) {
    double top = floor;
    s.play(keys, [&](const obj_player& who) { top = std::min<double>(top, who.y); });
    EXPECT_EQ(floor - top, rise) << keys;
  }
}

}  // namespace
