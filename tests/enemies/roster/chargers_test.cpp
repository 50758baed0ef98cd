// Enemies that run at the player.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/fencer.h"
#include "enemies/roster/chargers/golfdemon.h"
#include "enemies/roster/chargers/minijohn.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Chargers : testing::Test {
  Stage stage{hall};
  obj_player1& player = stage.player();
  Chargers() { stage.run(1); }

  template <class T>
  T& at(double side) { return make<T>(player.x + side, player.y); }
  bool wait_for_hurt(int at_most) {  // frames
    for (int frame = 0; frame < at_most && player.state != states::hurt; ++frame) stage.run(1);
    return player.state == states::hurt;
  }
};

TEST_F(Chargers, AFencerStandsUntilAPlayerIsOnItsLevel) {
  constexpr double sees_up_to = 400;  // pixels
  auto& fencer = at<obj_fencer>(sees_up_to + 20);
  const double post = fencer.x;
  stage.run(60);
  EXPECT_EQ(fencer.x, post);
  EXPECT_EQ(count<obj_forkhitbox>(), 1);  // a parry needs a hitbox

  player.x = post - sees_up_to + 40;
  fencer.scale_x = 1;  // it runs the way it faces, and comes back from the wall
  stage.run(60);
  EXPECT_GT(fencer.x, post + 20);
  EXPECT_TRUE(wait_for_hurt(240));
}

constexpr double sight_of_buried_minijohn = 200;  // pixels

TEST_F(Chargers, ABuriedMinijohnCannotBeHurtAndComesUpWhenAPlayerIsNear) {
  auto& john = at<obj_minijohn>(sight_of_buried_minijohn + 100);
  john.state = states::underground;
  stage.run(30);
  EXPECT_TRUE(john.underground);
  EXPECT_TRUE(john.invincible);
  player.x += 110;
  stage.run(30);
  EXPECT_FALSE(john.underground);
  EXPECT_TRUE(wait_for_hurt(300));
}

TEST_F(Chargers, ABuriedMinijohnNoticesAPlayerWhoStandsOnIt) {
  auto& john = at<obj_minijohn>(0);
  john.state = states::underground;
  stage.run(2);
  EXPECT_FALSE(john.underground);
}

TEST_F(Chargers, AMinijohnDigsItselfOutWithItsBackToThePlayerAndSkidsRound) {
  auto& john = at<obj_minijohn>(sight_of_buried_minijohn - 1);
  john.state = states::underground;
  stage.run(1);
  player.x -= 300;
  for (int frames = 0; frames < 300 && john.state != states::chase; ++frames) stage.run(1);
  ASSERT_EQ(john.state, states::chase);
  EXPECT_EQ(john.facing(), 1);
  stage.run(1);
  EXPECT_EQ(john.facing(), -1);
  EXPECT_GT(john.hsp, 0);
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
    auto& demon = at<obj_golfdemon>(0);
    player.state = states::tumble;
    player.sprite = kicked ? player.spr_tumble : player.spr_machroll;
    demon.touch(player);
    EXPECT_EQ(player.state, kicked ? states::tumble : states::hurt);
    remove(demon);
  }
}

TEST_F(Chargers, ADemonIsThrownBackWhenItHurtsThePlayer) {
  auto& demon = at<obj_golfdemon>(-190);
  EXPECT_TRUE(wait_for_hurt(200));
  EXPECT_EQ(demon.state, states::stun);
  stage.run(1);
  EXPECT_FALSE(demon.invincible);
  stage.run(150);
  EXPECT_EQ(demon.state, states::chase);
}

}  // namespace
