// Whole holes of golf, in the practice room "golf"

#include <set>

#include "enemies/roster/walkers/slime.h"
#include "level/objects/toys/golf/boards.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "tests/recording.h"

namespace {

// There is water on the left of the ball. The stroke ends when the ball is back from there.
const std::string up_to_ball = "right>330", strike_into_water = "left none*10 slap none*120";

// The keys of a player who follows the ball, grabs it, and strikes it to the right
std::string next_keys(const obj_player& player, const obj_pizzaball& ball) {
  const bool stands_over_it = player.state == states::golf;
  if (stands_over_it) return "right none*10 slap none?normal";
  const bool is_out_of_reach = ball.state == states::thrown || ball.invincible;
  if (is_out_of_reach) return "none";
  const std::string to_ball = ball.x > player.x ? "right" : "left";
  const bool can_grab_it = std::abs(ball.x - player.x) <= 90;
  return can_grab_it ? to_ball + "+slap none*10" : to_ball;
}

// Plays until the ball is in the hole. Returns the kinds of enemies that have caught it on its way.
std::set<std::string> play_hole(Visit& v) {
  std::set<std::string> catchers;
  for (int steps = 0; steps < 6000 && exists<obj_pizzaball>(); ++steps) {
    const auto& ball = v.find<obj_pizzaball>();
    if (ball.bigcheeseID) catchers.insert(ball.bigcheeseID->own_kind().name);
    v.play(next_keys(v.player(), ball));
  }
  return catchers;
}

TEST(GolfHole, IsPlayedInParAndStaysOpen) {
  Visit v("golf");
  v.play(up_to_ball + " slap none?golf " + strike_into_water);
  EXPECT_TRUE(v.find<obj_pizzaball>().sit) << "the ball should be back from the water";
  EXPECT_EQ(v.find<obj_pizzaball_golfhit>().hit, 1);
  EXPECT_EQ(play_hole(v), (std::set<std::string>{"obj_bigcheese", "obj_golfburger"}));
  ASSERT_FALSE(exists<obj_pizzaball>());
  EXPECT_EQ(v.find<obj_pizzaball_rank>().sprite, spr_pizzaball_rank1);
  EXPECT_FALSE(exists<obj_golfhoop>());
  const int before = global.collect;
  v.run(300);  // until the tally has paid
  EXPECT_EQ(global.collect, before + 400);
  EXPECT_FALSE(exists<obj_pizzaball_golfhit>());
  v.come_again();
  for (const Kind* kind : {&obj_pizzaball::kind, &obj_pizzaballblock::kind, &obj_golfhoop::kind})
    EXPECT_EQ(count(*kind), 0) << kind->name;
}

TEST(GolfHole, PaysNothingForTooManyStrokesButOpensTheWay) {
  Visit v("golf");
  v.play(up_to_ball);
  constexpr int too_many = 12;
  for (int strokes = 0; strokes < too_many; ++strokes)
    v.play("right+slap none?golf " + strike_into_water + " left<330 none*5");  // and back to where the ball is in reach
  ASSERT_EQ(global.golfhit, too_many);
  play_hole(v);
  EXPECT_EQ(v.find<obj_pizzaball_rank>().sprite, spr_pizzaball_rank4);
  EXPECT_EQ(v.find<obj_pizzaball_rank>().collect, 0);
  EXPECT_FALSE(exists<obj_pizzaballblock>());
}

TEST(GolfHole, ARecordedHoleReplaysTheSame) {
  constexpr int slap = static_cast<int>(Key::slap);
  auto keys_in = [](int frame) {
    input::Snapshot keys;
    keys.down[key::right] = true;
    keys.went_down[slap] = keys.down[slap] = frame % 25 == 0;
    return keys;
  };
  expect_same_replay("golf", 1500, keys_in,
                     [] { EXPECT_FALSE(exists<obj_cheeseslime>() || exists<obj_golfhoop>()); });
}

}  // namespace
