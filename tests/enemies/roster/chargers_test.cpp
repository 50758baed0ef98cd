// Chargers, the toaster robot and the treasure goblin.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/fencer.h"
#include "enemies/roster/chargers/golfdemon.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Chargers : testing::Test {
  Stage stage{hall};
  obj_player1& player = stage.player();
  Chargers() { stage.run(1); }

  template <class T>
  T& at(double side) { return make<T>(player.x + side, player.y); }
  bool hurts_within(int frames) {
    for (int frame = 0; frame < frames && player.state != states::hurt; ++frame) stage.run(1);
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
  EXPECT_TRUE(hurts_within(240));
}

TEST_F(Chargers, ABuriedMinijohnCannotBeTouched) {
  auto& john = at<obj_minijohn>(300);
  john.state = states::underground;
  stage.run(30);
  EXPECT_TRUE(john.invincible);
  player.x += 110;
  stage.run(30);
  EXPECT_FALSE(john.underground);
  EXPECT_TRUE(hurts_within(300));
}

TEST_F(Chargers, ABuriedMinijohnNoticesAPlayerWhoStandsOnIt) {
  auto& john = at<obj_minijohn>(0);
  john.state = states::underground;
  stage.run(2);
  EXPECT_FALSE(john.underground);
}

TEST_F(Chargers, AMinijohnDigsItselfOutWithItsBackToThePlayerAndSkidsRound) {
  auto& john = at<obj_minijohn>(199);  // it sees less than 200 pixels far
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
  EXPECT_TRUE(hurts_within(200));
  EXPECT_EQ(demon.state, states::stun);
  stage.run(1);
  EXPECT_FALSE(demon.invincible);
  stage.run(150);
  EXPECT_EQ(demon.state, states::chase);
}

struct Attack {
  bool hurts_player = false, ends_at_wall = false;
};
// What a robot with this attack does when the player stands so far from it.
Attack attack_of_robot(int chosen, double distance) {
  Stage stage(hall);
  const obj_player& player = stage.run(1).player();
  auto& robot = make<obj_robot>(player.x + distance, player.y);
  robot.chosenstate = chosen;
  Attack attack;
  for (int i = 0; i < 110; ++i) {
    stage.run(1);
    attack.hurts_player |= player.state == states::hurt;
    attack.ends_at_wall |= robot.state == states::stun;
  }
  return attack;
}

TEST(Robot, UsesTheAttackThatItsRoomChooses) {
  struct Case {
    int chosen;
    bool reaches_far = false, ends_at_wall = false;
  };
  for (auto [chosen, reaches_far, ends_at_wall] :
       {Case{.chosen = states::slap}, Case{.chosen = states::tackle},
        Case{.chosen = states::throw_, .reaches_far = true},
        Case{.chosen = states::mach1, .reaches_far = true, .ends_at_wall = true}}) {
    SCOPED_TRACE(states::name(chosen));
    const Attack from_near = attack_of_robot(chosen, 60), from_afar = attack_of_robot(chosen, 300);
    EXPECT_TRUE(from_near.hurts_player);
    EXPECT_EQ(from_afar.hurts_player, reaches_far);
    EXPECT_EQ(from_near.ends_at_wall, ends_at_wall);
    EXPECT_EQ(from_afar.ends_at_wall, ends_at_wall);
  }
}

TEST_F(Chargers, AHeavyLandingUncoversATreasureGoblinWhichPays200) {
  auto& goblin = at<obj_treasureguy>(60);
  goblin.state = states::underground;
  stage.run(30);
  EXPECT_FALSE(goblin.visible);
  player.state = states::freefallland;
  stage.run(1);
  EXPECT_TRUE(goblin.visible);
  player.state = states::normal;
  const double began = goblin.x;
  stage.run(100);
  EXPECT_GT(std::abs(goblin.x - began), 200);

  destroy(goblin);
  global.collect = 0;
  stage.run(200);
  EXPECT_EQ(global.collect, 200);
}

}  // namespace
