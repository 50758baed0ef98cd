// What the practice room "traps" holds: traps, machines, toxic clouds, a respawning block and two pizza cars.

#include "level/objects/hazards/traps.h"

#include "enemies/roster/flyers/bee.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/hazards/bear_trap.h"
#include "level/objects/hazards/driver.h"
#include "level/objects/hazards/outlet.h"
#include "level/objects/hazards/respawner.h"
#include "level/objects/hazards/toxic.h"
#include "tests/level/objects/visit.h"

namespace {

// Visit also offers stand_at() and come_again(), which the tests use to place the player beside a
// trap and to see what is left on a later visit.
struct Traps : testing::Test {
  Visit s{"traps"};
};

TEST_F(Traps, IciclesFallInPizzaTimeOnly) {
  constexpr int first_falls_after = 100, period = 300;  // frames
  // Runs for 400 frames, longer than the first icicle would need, to show that none falls before
  // pizza time.
  s.run(first_falls_after + period);
  EXPECT_FALSE(exists<obj_icicle>());
  global.panic = true;
  s.run(first_falls_after);
  EXPECT_TRUE(exists<obj_icicle>());
  // One frame short of the period: the next icicle must appear in the single frame after it, which
  // fixes the period at exactly 300.
  s.run(period - 1);  // the first one is gone, and the next one not there yet
  EXPECT_FALSE(exists<obj_icicle>());
  s.run(1);
  EXPECT_TRUE(exists<obj_icicle>());
}

TEST_F(Traps, AnArrowFliesAtAPlayerAheadAndEndsOutsideTheRoom) {
  auto& trap = s.find<obj_pizzaarrowtrap>();
  // Offsets from the trap at which it must not shoot. The 300 used further down lies between them.
  constexpr double behind = -90, too_far_ahead = 540;
  for (const double beside : {behind, too_far_ahead}) {
    s.stand_at(trap, beside).run(2);
    EXPECT_FALSE(exists<obj_pizzaarrow>()) << beside;
  }
  s.stand_at(trap, 300).run(60);
  EXPECT_EQ(count<obj_pizzaarrow>(), 1);
  EXPECT_EQ(s.player().state, states::hurt);
  // Made 8 pixels beyond the right edge. The Ref turns false once the arrow has been removed.
  const Ref<obj_pizzaarrow> stray = make<obj_pizzaarrow>(room_width() + 8, 100);
  s.run(10);
  EXPECT_FALSE(stray);
}

TEST_F(Traps, AnArrowTrapShootsEvery100Frames) {
  s.stand_at(s.find<obj_pizzaarrowtrap>(), 300).run(1);
  ASSERT_EQ(count<obj_pizzaarrow>(), 1);
  destroy_all<obj_pizzaarrow>();  // or it would drive the player away
  // The first arrow came in frame 1. Frames 2 to 100 must stay empty, and the next arrow is due in
  // frame 101.
  s.run(99);
  EXPECT_EQ(count<obj_pizzaarrow>(), 0);
  s.run(1);
  EXPECT_EQ(count<obj_pizzaarrow>(), 1);
}

TEST_F(Traps, AMineExplodesAfterADelayAndOnlyOnce) {
  constexpr int delay = 36;  // frames
  // Covers 30 of the 36 frames of delay; the six below complete it.
  s.stand_at(s.find<obj_mine>()).run(delay - 6);
  EXPECT_FALSE(s.player().hurted);
  s.run(6);
  EXPECT_TRUE(s.player().hurted);
  s.come_again();
  EXPECT_FALSE(exists<obj_mine>());
  EXPECT_FALSE(exists<obj_canonexplosion>());
}

TEST_F(Traps, FourPressesOnTheGroundFreeThePlayerFromABearTrap) {
  const auto& trap = s.find<obj_beartrap>();
  s.stand_at(trap, -80).play("right*60");
  const double held_at = s.player().x;
  // The sign with the key to press hangs 75 pixels above the trap as long as it holds him.
  EXPECT_EQ(s.find<obj_press>().y, trap.y - 75);
  // Five presses, of which three count: the first jump, and the slap and the jump that each follow
  // 30 frames of rest. The slap and the jump right after the first one find him in the air.
  s.play("jump none slap none jump none*30 slap none*30 jump none*30");
  EXPECT_EQ(s.player().state, states::bossintro) << "two of these presses came in the air and should not count";
  EXPECT_EQ(s.player().x, held_at);
  // The fourth press that counts, which opens the trap.
  s.play("jump none*2");
  EXPECT_FALSE(exists<obj_press>());
  s.run(120);
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_FALSE(exists<obj_beartrap>());
}

TEST_F(Traps, TheOutletEndsAFormOrElseCostsPoints) {
  // A hit takes 100 points, but not below zero: 250 becomes 150, and 60 becomes 0. The player in a
  // form loses the form instead and keeps his points, while bump and tube are left as they are.
  struct { int state, points, state_after, points_after; } const cases[] = {
      {.state = states::normal, .points = 250, .state_after = states::hurt, .points_after = 150},
      {.state = states::mach3, .points = 60, .state_after = states::hurt, .points_after = 0},
      {.state = states::knightpep, .points = 250, .state_after = states::bump, .points_after = 250},
      {.state = states::boxxedpep, .points = 250, .state_after = states::bump, .points_after = 250},
      {.state = states::cheesepep, .points = 250, .state_after = states::bump, .points_after = 250},
      {.state = states::bump, .points = 250, .state_after = states::bump, .points_after = 250},
      {.state = states::boxxedpepjump, .points = 250, .state_after = states::hurt, .points_after = 150},
      {.state = states::tube, .points = 250, .state_after = states::tube, .points_after = 250},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(states::name(row.state));
    s.player().state = row.state;
    // The row before may have left him hurt, which could keep the outlet from acting on him again.
    s.player().hurted = false;
    global.collect = row.points;
    s.find<obj_movingoutlet>().touch(s.player());
    EXPECT_EQ(s.player().state, row.state_after);
    EXPECT_EQ(global.collect, row.points_after);
  }
}

TEST_F(Traps, FansBlowTheCloudToTheBee) {
  auto& bee = make<obj_bee>(2400, 128);  // where the second fan blows
  bee.alarms[0].stop();                  // without a trail to follow, the bee waits
  bee.mask = s.player().mask;
  // With two hit points the bee outlives the cloud, so its loss can still be read from the
  // reference.
  bee.hp = 2;
  auto& button = s.find<obj_toxicbutton>();
  s.stand_at(button).run(30);
  EXPECT_EQ(count<obj_toxiccloud>(), 1);
  s.stand_at(button, -10).player().invtime = 1000;  // lets the cloud pass by the player
  button.y = 0;                                     // out of reach, so that nothing presses it again
  s.run(120);
  EXPECT_EQ(bee.hp, 1);
  EXPECT_FALSE(exists<obj_toxiccloud>());
  EXPECT_FALSE(button.active);
}

TEST_F(Traps, ADriverJumpsOffRamps) {
  const auto& driver = s.find<obj_motodude>();
  constexpr double height_of_leap = 122;  // the ramps included
  // Heights grow downwards, so he is high enough once his y is more than 122 below the value he
  // started with.
  run_until(s, [&] { return driver.y < driver.start_y - height_of_leap; });
}

TEST_F(Traps, ACrashEndsTheDriverAndASlamTakesHisCar) {
  // Of the two deadly moves, just the slam in freefall puts the player on the motorcycle; at mach
  // 3 he runs on. Without a deadly move he is hurt, yet the driver is gone then too.
  struct { int state; bool deadly; int state_after; } const cases[] = {
      {.state = states::freefall, .deadly = true, .state_after = states::motorcycle},
      {.state = states::mach3, .deadly = true, .state_after = states::mach3},
      {.state = states::normal, .deadly = false, .state_after = states::hurt},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(states::name(row.state));
    // Each row removes one of the two drivers, so the room has to be entered afresh before the
    // next.
    s.come_again();
    ASSERT_EQ(count<obj_motodude>(), 2);
    s.player().state = row.state;
    s.player().instakillmove = row.deadly;
    s.find<obj_motodude>().touch(s.player());
    EXPECT_EQ(s.player().state, row.state_after);
    EXPECT_EQ(count<obj_motodude>(), 1);
  }
}

TEST_F(Traps, ARespawningBlockWaitsUntilItsPlaceIsFree) {
  // He stands where the block would appear, which holds it back until he walks away to the left.
  s.player().x = s.find<obj_destroyable_respawner>().x + 32;
  s.run(60);
  EXPECT_FALSE(exists<obj_destroyable3>());
  s.play("left*30");
  EXPECT_TRUE(exists<obj_destroyable3>());
}

}  // namespace
