#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/weenie.h"
#include "level/objects/hazards/junk.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/meat.h"
#include "tests/level/objects/visit.h"

namespace {

struct Conveyors : testing::Test {
  Visit s{"conveyors"};
  double ride() {
    s.stand_at(*nth<obj_railparent>(3), 100).run(5);
    const double from = s.player().x;
    s.run(10);
    return (s.player().x - from) / 10;
  }
};

TEST_F(Conveyors, SwitchesSlowTheBeltsForTheRestOfTheRun) {
  EXPECT_EQ(ride(), 3);
  s.find<obj_railswitchslow>().touch(s.player());
  s.come_again();
  s.find<obj_railswitchslow>().touch(s.player());
  s.run(2);
  EXPECT_EQ(s.find<obj_railparent>().movespeed, 1.5);
  s.find<obj_railswitchnone>().touch(s.player());
  EXPECT_EQ(ride(), 0);
}

TEST_F(Conveyors, ABeltBringsItsRidersAndRemovesThemAtItsEnd) {
  std::vector<Ref<Instance>> riders;
  for (int frame = 0; frame < 1000; ++frame) {
    s.run(1);
    for (Kind* kind : conveyor_riders())
      for (Instance& rider : all(*kind)) {
        if (std::ranges::count(riders, Ref<Instance>(rider)) == 0) riders.push_back(rider);
        ASSERT_LT(rider.x, s.find<obj_conveyordespawner>().x + 40) << kind->name;
      }
  }
  EXPECT_EQ(riders.size(), 20u);
  EXPECT_LE(std::ranges::count_if(riders, &AnyRef::exists), 4);
}

TEST_F(Conveyors, TheGrinderTakesThreeWeeniesButNoneThatIsHeld) {
  auto& grinder = s.find<obj_meatgrinder>();
  auto feed = [&](int state) {
    auto& weenie = make<obj_weenie>(grinder.x + 32, grinder.y - floor_below);
    weenie.mask = s.player().mask;
    weenie.state = state;
    grinder.step();
    const bool taken = !weenie.alive();
    if (!taken) remove(weenie);
    s.run(60);
    return taken;
  };
  EXPECT_FALSE(feed(states::grabbed));
  for (int i = 0; i < 4; ++i) EXPECT_EQ(feed(states::stun), i < 3);
  EXPECT_EQ(count<obj_meatblock>(), 1 + 3);
}

TEST_F(Conveyors, AMeatBlockCarriesThePlayer) {
  auto& meat = s.find<obj_meatblock>();
  s.run(40);
  s.stand_at(meat, meat.x - meat.start_x).player().y = meat.y - floor_below;
  s.run(30);
  EXPECT_GT(meat.x, meat.start_x + 200);
  EXPECT_NEAR(s.player().x, meat.x + 32, 8);
}

TEST_F(Conveyors, ThePlayerCanWalkAwayFromAWallAgainstWhichABeltPushesHim) {
  auto& belt = make<obj_railh2>(100, -300);
  belt.scale_x = 20;
  belt.movespeed = 5;
  make<obj_solid>(740, -364).scale_y = 2;
  s.player().x = 700;
  s.player().y = -346;
  s.run(30);
  EXPECT_EQ(s.player().x, 724);
  s.play("left*60");
  EXPECT_LT(s.player().x, 640);
}

TEST_F(Conveyors, ARunnerKeepsHisSpeedInABarrel) {
  s.stand_at(s.find<obj_woodbarrel>(), -300).play("right+attack?barrel");
  EXPECT_EQ(s.player().movespeed, 12);
  s.come_again();
  EXPECT_FALSE(exists<obj_woodbarrel>());
}

TEST_F(Conveyors, ASpringIsNotCarriedAndAThrowingEnemyIsCarriedAtFive) {
  auto& belt = make<obj_railh2>(100, -300);
  belt.scale_x = 20;
  auto& spring = make<obj_superspring>(200, -400);
  spring.use_collision = true;
  auto& goblin = make<obj_pizzagoblin>(400, -346);
  goblin.state = states::throw_;
  goblin.step();
  EXPECT_EQ(goblin.hsp, 5);
  s.run(60);
  EXPECT_EQ(spring.x, 200);
}

}  // namespace
