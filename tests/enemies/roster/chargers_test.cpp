// Enemies that run at the player.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/fencer.h"
#include "enemies/roster/chargers/golfdemon.h"
#include "enemies/roster/chargers/minijohn.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Chargers : testing::Test, Meeting {
  static constexpr double sight_of_buried_minijohn = 200;  // pixels
  Chargers() : Meeting(hall) {}
  // Turns the number of frames into a yes or no: `never` stands for a wait that ran out.
  bool hurts_within(int frames) {
    return frames_until([&] { return player.state == states::hurt; }, frames) != never;
  }
  obj_minijohn& bury_minijohn(double side) {
    auto& john = put<obj_minijohn>(side);
    john.state = states::underground;
    return john;
  }
};

TEST_F(Chargers, AFencerStandsUntilAPlayerIsOnItsLevel) {
  constexpr double sees_up_to = 400;  // pixels
  // At 420 pixels the player is 20 too far away to be seen, so the fencer has to stay at its post
  // for the whole 60 frames.
  auto& fencer = put<obj_fencer>(sees_up_to + 20);
  const double post = fencer.x;
  stage.run(60);
  EXPECT_EQ(fencer.x, post);
  EXPECT_EQ(count<obj_forkhitbox>(), 1) << "a player should be able to parry it";

  // Now 360 pixels from the post, which is 40 inside its sight.
  player.x = post - sees_up_to + 40;
  // Facing right, it starts away from the player, which is why it is first expected beyond its
  // post and only later to hurt him.
  fencer.scale_x = 1;  // it runs the way it faces, and comes back from the wall
  stage.run(60);
  EXPECT_GT(fencer.x, post + 20);
  EXPECT_TRUE(hurts_within(240));
}

TEST(Fencer, TurnsAtAWallOnASlope) {
  // The slope begins at 7 cells and the wall above it at 8. A fencer past 6.5 cells has come to
  // the foot of the slope, and one back at less than 4 has turned instead of sticking there.
  Stage stage{{"#.......##", "#.......##", "#P......##", "#......//#", "##########"}};
  auto& fencer = make<obj_fencer>(200, 4 * cell - floor_below);
  fencer.scale_x = 1;
  run_until(stage, [&] { return fencer.x > 6.5 * cell; });
  run_until(stage, [&] { return fencer.x < 4 * cell; });
}

TEST_F(Chargers, ABuriedMinijohnCannotBeHurtAndComesUpWhenAPlayerIsNear) {
  // 300 pixels away, where a sight of 200 does not reach. The player's step of 110 leaves 190,
  // just inside it.
  auto& john = bury_minijohn(sight_of_buried_minijohn + 100);
  stage.run(30);
  EXPECT_TRUE(john.underground);
  EXPECT_TRUE(john.invincible);
  player.x += 110;
  stage.run(30);
  EXPECT_FALSE(john.underground);
  EXPECT_TRUE(hurts_within(300));
}

TEST_F(Chargers, ABuriedMinijohnNoticesAPlayerWhoStandsOnIt) {
  auto& john = bury_minijohn(0);
  stage.run(2);
  EXPECT_FALSE(john.underground);
}

TEST_F(Chargers, AMinijohnDigsItselfOutWithItsBackToThePlayerAndSkidsRound) {
  // At 199 pixels it notices him in the first frame. He is then moved off to the left while it
  // digs, and it comes up facing right.
  auto& john = bury_minijohn(sight_of_buried_minijohn - 1);
  stage.run(1);
  player.x -= 300;
  run_until([&] { return john.state == states::chase; }, 300);
  EXPECT_EQ(john.facing(), 1);
  stage.run(1);
  EXPECT_EQ(john.facing(), -1);
  // It already faces left but still slides to the right: its facing turns at once, its speed only
  // later. That is the skid.
  EXPECT_GT(john.hsp, 0);
}

TEST_F(Chargers, AMinijohnRunsInTheSamePictureBeforeAndAfterItsPunch) {
  be_safe();
  const auto& john = put<obj_minijohn>(500);
  // One frame lets it take up its running picture, which is noted before the punch.
  stage.run(1);
  const Sprite running = john.sprite;
  EXPECT_GT(frames_in(john, states::punch), 0);
  EXPECT_EQ(john.sprite, running);
}

TEST(Minijohn, LeapsEveryTimeIfItIsAnElite) {
  Meeting s;
  s.be_safe();
  auto& john = s.put_elite<obj_minijohn>(200);
  for (int leap = 0; leap < 3; ++leap) EXPECT_GT(s.frames_in(john, states::rage), 20);
}

TEST_F(Chargers, ADemonSparesAKickedPlayerButNotARollingOne) {
  for (bool kicked : {true, false}) {
    SCOPED_TRACE(kicked ? "kicked" : "rolling");
    auto& demon = put<obj_golfdemon>(0);
    player.state = states::tumble;
    // The state is `tumble` in both rounds, so the sprite is all that tells the demon a kicked
    // player from a rolling one.
    player.sprite = kicked ? player.spr_tumble : player.spr_machroll;
    demon.touch(player);
    EXPECT_EQ(player.state, kicked ? states::tumble : states::hurt);
    // Without this, the second round would have two demons on the player.
    remove(demon);
  }
}

TEST_F(Chargers, ADemonIsThrownBackWhenItHurtsThePlayer) {
  auto& demon = put<obj_golfdemon>(-190);
  EXPECT_TRUE(hurts_within(200));
  EXPECT_EQ(demon.state, states::stun);
  // The blow itself ends in a stun. One frame later the demon can be hurt again, and after another
  // 150 it is back in the chase.
  stage.run(1);
  EXPECT_FALSE(demon.invincible);
  stage.run(150);
  EXPECT_EQ(demon.state, states::chase);
}

}  // namespace
