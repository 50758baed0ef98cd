// Frights in the practice room "frights"

#include "frame/holidays.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "story/frights.h"
#include "tests/level/objects/visit.h"

namespace {

// Sets the holiday by hand and puts it back afterwards, as `global` outlives the test. `visit` is
// a member, so it is built before the constructor's body runs, and the room is first entered
// without the holiday.
struct Halloween : testing::Test {
  Visit visit{"frights"};
  Halloween() {
    global.forcehalloween = true;
    global.holiday = holidays::halloween;
  }
  ~Halloween() override {
    global.forcehalloween = false;
    global.holiday = holidays::none;
  }
};

TEST_F(Halloween, APropShootsOutOfTheFloorBeforeThePlayer) {
  EXPECT_FALSE(exists<obj_halloweenjumpscare>()) << "the room was entered before the holiday";
  visit.come_again();
  const auto& prop = visit.find<obj_halloweenjumpscare>();
  // y grows downwards, so adding the sprite's height gives a place wholly below the start.
  const double below_floor = prop.start_y + prop.sprite->height;
  visit.run(60);
  EXPECT_EQ(prop.y, below_floor) << "the player is still far away";
  visit.player().x = prop.x - 100;
  visit.run(20);
  EXPECT_NEAR(prop.y, prop.start_y, 0.5);
}

TEST(DarkPig, IsNotHiddenByTheSky) {
  Visit visit("frights");
  const auto& pig = visit.find<obj_pigdark>();
  EXPECT_TRUE(std::ranges::any_of(all_layers(), [&](const Layer& layer) { return layer.depth > pig.depth; }));
}

TEST(DarkPig, GrowsBehindThePlayerUntilItGoes) {
  Visit visit("frights");
  const auto& pig = visit.find<obj_pigdark>();
  // The sprite is looked at on both sides of frame 5000, at 4980 and 5020, and the pig must have
  // vanished by frame 5140.
  constexpr int grows = 5000, more_or_less = 20, stays = 120;  // frames
  visit.run(grows - more_or_less);
  EXPECT_EQ(pig.sprite, bg_pigdark);
  visit.run(2 * more_or_less);
  EXPECT_EQ(pig.sprite, bg_pigdarkthumb);
  EXPECT_GT(pig.alpha, 0);
  visit.run(stays);
  EXPECT_EQ(pig.alpha, 0);
}

}  // namespace
