/*
 * Checks belts, the switches that slow them, and what rides on them: goods, enemies, meat blocks
 * and the player. Most tests use the practice room "conveyors"; those that need a belt with
 * nothing else near it build one above the room with make_belt(). Some call step() or touch() on
 * an object directly, to see its effect without other things moving in between.
 */
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/weenie.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "level/objects/movers/conveyor_spawners.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/meat.h"
#include "level/objects/piece.h"
#include "tests/level/objects/visit.h"

namespace {

struct Conveyors : testing::Test {
  Visit s{"conveyors"};
  obj_player1& player = s.player();

  // Rides on the last belt of the room, and returns the speed in pixels a frame.
  double ride() {
    // Takes the last belt by its index, count minus one. The five frames let the player settle
    // before the measurement begins.
    s.stand_at(*nth<obj_railparent>(count<obj_railparent>() - 1), 100).run(5);
    const double from = player.x;
    // Measures over ten frames: a way of 30 pixels gives a speed of 3.
    s.run(10);
    return (player.x - from) / 10;
  }
  // Makes a belt of 20 cells, which runs to the right high above the room.
  static obj_railparent& make_belt(double speed = 3) {
    auto& belt = make<obj_railh2>(100, -300);
    belt.scale_x = 20;
    belt.movespeed = speed;
    return belt;
  }
};

TEST_F(Conveyors, SwitchesSlowTheBeltsForTheRestOfTheRun) {
  constexpr double full_speed = 3;
  EXPECT_EQ(ride(), full_speed);
  s.find<obj_railswitchslow>().touch(player);
  s.come_again();
  // The second touch, on a later visit, must change nothing: the speed is to stay 1.5 and not
  // become 0.75.
  s.find<obj_railswitchslow>().touch(player);
  s.run(2);
  EXPECT_EQ(s.find<obj_railparent>().movespeed, full_speed / 2) << "a switch should work once in a run";
  s.find<obj_railswitchnone>().touch(player);
  EXPECT_EQ(ride(), 0);
}

TEST_F(Conveyors, ABeltBringsItsRidersAndRemovesThemAtItsEnd) {
  const int frames = 1000, frames_a_rider = s.find<obj_conveyorspawner>().delaymax;
  const double end = s.find<obj_conveyordespawner>().x + 40;
  // Refs stay usable after a rider has been removed, so the list can tell both how many there were
  // and how many are left.
  std::vector<Ref<Instance>> riders;  // all that were ever on the belt
  for (int frame = 0; frame < frames; ++frame) {
    s.run(1);
    for (const Kind* kind : conveyor_riders())
      for (Instance& rider : all(*kind)) {
        ASSERT_LT(rider.x, end) << kind->name;
        // A rider is met in many frames but must be counted once.
        ds_list_add_unique(riders, Ref<Instance>(rider));
      }
  }
  // One rider for each full delay of the spawner; the division drops the rest.
  EXPECT_EQ(riders.size(), frames / frames_a_rider);
  EXPECT_LE(std::ranges::count_if(riders, &AnyRef::exists), 4) << "only those on the belt should be left";
}

TEST_F(Conveyors, TheGrinderTakesThreeWeeniesButNoneThatIsHeld) {
  auto& grinder = s.find<obj_meatgrinder>();
  // Makes a weenie right above the grinder in the given state, lets the grinder act once, and
  // returns whether it was taken.
  auto feed = [&](int state) {
    auto& weenie = make<obj_weenie>(grinder.x + 32, grinder.y - floor_below);
    weenie.mask = player.mask;  // the same box in each of its pictures
    weenie.state = state;
    grinder.step();
    const bool taken = !weenie.alive();
    // A refused weenie would otherwise still lie there at the next feeding.
    if (!taken) remove(weenie);
    // Gives the grinder time to finish before it is fed again.
    s.run(60);
    return taken;
  };
  // A refusal does not use up one of the three places, as the loop below still gets three weenies
  // in.
  EXPECT_FALSE(feed(states::grabbed));
  const int blocks_before = count<obj_meatblock>();
  // Fed 0, 1 and 2 are taken; the fourth, with fed equal to 3, is refused.
  for (int fed = 0; fed < 4; ++fed) EXPECT_EQ(feed(states::stun), fed < 3) << "after " << fed;
  EXPECT_EQ(count<obj_meatblock>(), blocks_before + 3);
}

TEST_F(Conveyors, AMeatBlockCarriesThePlayer) {
  const auto& meat = s.find<obj_meatblock>();
  s.run(40);
  player.x = middle(meat.box()).x;
  player.y = meat.y - floor_below;
  s.run(30);
  EXPECT_GT(meat.x, meat.start_x + 200);
  EXPECT_NEAR(player.x, meat.x + 32, 8) << "the player should stand in the middle of the block";
}

TEST_F(Conveyors, AMeatBlockDoesNotBuryThePlayer) {
  const auto& belt = make_belt();
  const double end = belt.x + 20 * cell;
  // A wall two cells high at the end of the belt, against which the block could crush him.
  make<obj_solid>(end, belt.y - 2 * cell).scale_y = 2;
  for (const Point from_player : {Point{-300, 0}, {-32, -300}}) {  // one comes along the belt, the other from above
    player.x = end - 40;
    player.y = belt.y - floor_below;
    const auto& meat = make<obj_meatblock>(player.x + from_player.x, belt.y - 2 * cell + from_player.y);
    s.run(200);
    EXPECT_FALSE(player.overlaps(meat));
    // Being clear of the block is not enough: he must also be able to get out to the left.
    s.play("jump*12 left+jump*60");
    EXPECT_LT(player.x, end - 100);
    // The block of the first case would stand in the way of the second.
    destroy_all<obj_meatblock>();
  }
}

TEST_F(Conveyors, ThePlayerCanWalkAwayFromAWallAgainstWhichABeltPushesHim) {
  const auto& belt = make_belt(5);
  const double end = belt.x + 20 * cell;
  make<obj_solid>(end, belt.y - 2 * cell).scale_y = 2;
  player.x = end - 40;
  player.y = belt.y - floor_below;
  // The way to the wall is 24 pixels, about five frames at a speed of 5, so he is pushed against
  // it for most of this time.
  s.run(30);
  EXPECT_EQ(player.x, end - 16) << "the belt should press the player against the wall";
  s.play("left*60");
  EXPECT_LT(player.x, end - 100);
}

TEST_F(Conveyors, ARunnerRollsOnInABarrelWhichIsThenGone) {
  s.stand_at(s.find<obj_woodbarrel>(), -300).play("right+attack?barrel");
  EXPECT_EQ(player.movespeed, 12);
  s.come_again();
  EXPECT_FALSE(exists<obj_woodbarrel>()) << "a barrel that the player has taken should not come back";
}

TEST_F(Conveyors, ABeltDoesNotCarryASpring) {
  const auto& belt = make_belt();
  auto& spring = make<obj_superspring>(belt.x + 100, belt.y - 100);
  spring.use_collision = true;
  s.run(60);
  EXPECT_EQ(spring.x, belt.x + 100);
}

// The belt runs at 3, so a speed of 5 cannot have been taken from it.
TEST_F(Conveyors, ABeltCarriesAnEnemyThatThrowsAtFivePixelsAFrameWhateverItsSpeed) {
  const auto& belt = make_belt(3);
  auto& goblin = make<obj_pizzagoblin>(belt.x + 300, belt.y - floor_below);
  goblin.state = states::throw_;
  goblin.step();
  EXPECT_EQ(goblin.hsp, 5);
}

}  // namespace
