#include "frame/solids.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/movers/rails.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

constexpr int feet = 46;  // pixels from the player's origin down to the floor

// The player moves by his speeds alone, in a state without a script.
struct AmongSolids : testing::Test {
  Stage stage{{"............", "............", "P...........", "############"}};
  obj_player1& player = stage.player();
  AmongSolids() { player.state = states::shuttleride; }

  double run_right(double speed, int frames) {
    const double from = player.x;
    for (int i = 0; i < frames; ++i) {
      player.hsp = speed;
      stage.run(1);
    }
    return player.x - from;
  }
};

TEST_F(AmongSolids, AStepOfFourPixelsDoesNotStopThePlayerButOneOfFiveDoes) {
  stage.run(1);
  const double floor = player.y;
  auto& step = make<obj_solid>(96, 92);
  EXPECT_EQ(run_right(12, 10), 120);
  EXPECT_EQ(player.y, floor - 4);
  player.x = 16;
  player.y = floor;
  step.y = 91;
  EXPECT_LT(run_right(12, 10), 80);
  EXPECT_EQ(player.hsp, 0);
}

TEST_F(AmongSolids, SomeWallsLetSomeMovesPass) {
  struct Case {
    Kind& wall;
    int state;
    Sprite Poses::*pose;
    int state_before_taunt;
    bool passes;
  } const cases[] = {
      {obj_solid::kind, states::mach3, &Poses::spr_idle, 0, false},
      {obj_ghostwall::kind, states::ghost, &Poses::spr_idle, 0, true},
      {obj_ghostwall::kind, states::normal, &Poses::spr_idle, 0, false},
      {obj_mach3solid::kind, states::mach2, &Poses::spr_idle, 0, false},
      {obj_mach3solid::kind, states::mach3, &Poses::spr_idle, 0, true},
      {obj_mach3solid::kind, states::machslide, &Poses::spr_machslide, 0, false},
      {obj_mach3solid::kind, states::machslide, &Poses::spr_mach3boost, 0, true},
      {obj_mach3solid::kind, states::chainsaw, &Poses::spr_idle, states::mach3, true},
      {obj_mach3solid::kind, states::chainsaw, &Poses::spr_idle, states::mach2, false},
  };
  for (const Case& c : cases) {
    Instance& wall = make(c.wall, player.x, player.y - 20);
    player.state = c.state;
    player.sprite = player.*c.pose;
    player.tauntstoredstate = c.state_before_taunt;
    EXPECT_EQ(!player.scr_solid_player(player.x, player.y), c.passes) << c.wall.name << " " << states::name(c.state);
    remove(wall);
  }
}

TEST_F(AmongSolids, OneWayFloorsHoldAPlayerExceptInSomeStates) {
  struct Case {
    Kind& floor;
    int state;
    bool holds;
  } const cases[] = {
      {obj_platform::kind, states::shuttleride, true},
      {obj_platform::kind, states::ladder, false},
      {obj_grindrail::kind, states::grind, true},
      {obj_grindrail::kind, states::shuttleride, false},
  };
  for (const Case& c : cases) {
    constexpr int height = 64, fall = 12;
    Instance& floor = make(c.floor, 96, height);
    floor.sprite = spr_platform;
    player.x = 112;
    player.y = height - feet - 10;
    player.state = c.state;
    player.vsp = fall;
    player.scr_collide_player();
    EXPECT_EQ(player.y == height - feet, c.holds) << c.floor.name << " " << states::name(c.state);
    remove(floor);
  }
}

TEST_F(AmongSolids, ARunGetsFasterDownhill) {
  stage.run(1);
  auto& slope = make<obj_slope>(player.x - 32, player.y + feet);
  struct { double width, height, facing, gain; } const cases[] = {
      {2, 1, -1, 0.1}, {2, 2, -1, 0.2}, {2, 1, 1, 0}, {-2, 1, 1, 0.1}};
  for (const auto& [width, height, facing, gain] : cases) {
    slope.x = player.x - 32 * (width > 0 ? 1 : -1);
    slope.scale_x = width;
    slope.scale_y = height;
    player.xscale = facing;
    player.movespeed = 10;
    player.scr_player_addslopemomentum(0.1, 0.2);
    EXPECT_DOUBLE_EQ(player.movespeed, 10 + gain) << width << " x " << height << ", " << facing;
  }
}

}  // namespace
