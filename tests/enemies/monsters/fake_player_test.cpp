// A false chef who follows the player's trail

#include "enemies/monsters/fake_player.h"

#include "global.h"
#include "tests/enemies/hall.h"

namespace {

// A hall with a fridge in it, whose door is still shut
struct Fridge : testing::Test {
  Stage s{hall};
  static constexpr int lets_him_out_within = 3;  // frames

  Fridge() {
    s.run(2);
    make<obj_fakevavazuzspawner>(100, 96);
    s.run(10);
  }
};

// The first check shows that the fridge stays shut without a key, even after the ten frames that
// the fixture runs.
TEST_F(Fridge, LetsTheFalseChefOutOnceThePlayerHasTheKey) {
  EXPECT_FALSE(exists<obj_fakevavazuz>());
  global.key_inv = true;
  s.run(lets_him_out_within);
  EXPECT_TRUE(exists<obj_fakevavazuz>());
}

TEST_F(Fridge, LetsTheFalseChefOutAtOnceInPizzaTime) {
  begin_pizza_time();
  s.run(lets_him_out_within);
  EXPECT_TRUE(exists<obj_fakevavazuz>());
}

// Records the player's place in each frame and compares the false chef with the place recorded
// `LAG_STEPS` frames earlier. Until the path is longer than the lag, he has to stay where he came
// out; when it holds one point more than the lag, he has to be at `path[0]`.
TEST_F(Fridge, TheFalseChefRepeatsThePlayersPathAndHurtsHimWhenHeStops) {
  constexpr std::size_t lag = obj_fakevavazuz::LAG_STEPS;
  global.key_inv = true;
  const auto& fake = s.run(lets_him_out_within).find<obj_fakevavazuz>();
  const Point at_first{fake.x, fake.y};
  std::vector<Point> path;
  s.play("right*20 right+jump*20 right*45", [&](const obj_player1& now) {
    path.push_back({now.x, now.y});
    const Point then = path.size() > lag ? path[path.size() - 1 - lag] : at_first;
    EXPECT_EQ(fake.x, then.x) << path.size();
    EXPECT_EQ(fake.y, then.y) << path.size();
  });
  // The player's jump is followed by 45 frames of running, yet the false chef, being behind, is
  // still in that jump.
  EXPECT_EQ(fake.state, fake.in_air);
  // With no key held the player stands still, and the false chef walks the rest of the trail up to
  // him.
  s.play("none?hurt");
  EXPECT_TRUE(fake.overlaps(s.player()));
}

}  // namespace
