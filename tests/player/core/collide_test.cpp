/*
 * Checks which walls, steps, floors and slopes stop the player, hold him or make him faster. The
 * fixture takes his state's script out of play, so that the results come from the collisions.
 * Steps are tried by running whole frames with `run_right`; the other tests set his fields and
 * call a single method of his. The cases of a table share one stage, so each has to set or remove
 * whatever the next one could stumble over.
 */
#include "frame/solids.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/movers/rails.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// The player moves by his speeds alone, in a state without a script.
struct AmongSolids : testing::Test {
  Stage stage{{"............", "............", "P...........", "############"}};
  obj_player1& player = stage.player();
  AmongSolids() { player.state = states::shuttleride; }

  // Sets the speed again before each frame, because a wall takes it away. Returns the way he
  // really made, which is less than `frames * speed` if something stopped him.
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
  const double start_x = player.x, start_y = player.y, floor = start_y + floor_below;
  // The step is 80 pixels away and the whole run is 120 long, so an unhindered run ends beyond the
  // step's edge.
  constexpr double way_to_step = 80;
  auto& step = make<obj_solid>(start_x + way_to_step, floor);
  constexpr int frames = 10;
  constexpr double speed = 12, whole_way = frames * speed;
  const auto run_at_step = [&](double height) {
    player.x = start_x;
    player.y = start_y;
    step.y = floor - height;
    return run_right(speed, frames);
  };
  EXPECT_EQ(run_at_step(4), whole_way);
  EXPECT_EQ(player.y, start_y - 4);
  EXPECT_LT(run_at_step(5), way_to_step);
  EXPECT_EQ(player.hsp, 0);
}

TEST_F(AmongSolids, EachSpecialWallLetsItsOwnMovePass) {
  const struct {
    Kind& wall;
    int state;
    bool passes;
    Sprite Poses::*pose = &Poses::spr_idle;
    int before_hit_stop = states::normal;  // for `chainsaw`, the state of the hit-stop
  } cases[] = {
      {.wall = obj_solid::kind, .state = states::mach3, .passes = false},
      {.wall = obj_ghostwall::kind, .state = states::ghost, .passes = true},
      {.wall = obj_ghostwall::kind, .state = states::normal, .passes = false},
      {.wall = obj_mach3solid::kind, .state = states::mach2, .passes = false},
      {.wall = obj_mach3solid::kind, .state = states::mach3, .passes = true},
      {.wall = obj_mach3solid::kind, .state = states::machslide, .passes = false, .pose = &Poses::spr_machslide},
      {.wall = obj_mach3solid::kind, .state = states::machslide, .passes = true, .pose = &Poses::spr_mach3boost},
      {.wall = obj_mach3solid::kind, .state = states::chainsaw, .passes = true, .before_hit_stop = states::mach3},
      {.wall = obj_mach3solid::kind, .state = states::chainsaw, .passes = false, .before_hit_stop = states::mach2},
  };
  for (const auto& c : cases) {
    // Put right over the player, so the answer depends on the kind of wall and on him, not on a
    // way to it.
    Instance& wall = make(c.wall, player.x, player.y - 20);
    player.state = c.state;
    // The state alone does not decide: in `machslide` he passes an `obj_mach3solid` with the boost
    // pose, but not with the slide pose.
    player.sprite = player.*c.pose;
    player.tauntstoredstate = c.before_hit_stop;
    EXPECT_EQ(!player.scr_solid_player(player.x, player.y), c.passes)
        << c.wall.name << " " << states::name(c.state) << " as " << player.sprite->name << ", after "
        << states::name(c.before_hit_stop);
    // A wall left here would block the next case too.
    remove(wall);
  }
}

TEST_F(AmongSolids, OneWayFloorsHoldAPlayerExceptInSomeStates) {
  const struct { Kind& floor; int state; bool holds; } cases[] = {
      {.floor = obj_platform::kind, .state = states::shuttleride, .holds = true},
      {.floor = obj_platform::kind, .state = states::ladder, .holds = false},
      {.floor = obj_grindrail::kind, .state = states::grind, .holds = true},
      {.floor = obj_grindrail::kind, .state = states::shuttleride, .holds = false},
  };
  for (const auto& c : cases) {
    constexpr int left = 96, height = 64, fall = 12;
    Instance& floor = make(c.floor, left, height);
    // Both kinds get the same shape, so a difference comes from kind and state.
    floor.sprite = spr_platform;
    player.x = left + 16;  // above its middle
    // His feet are 10 pixels above the floor and he falls 12, so without a hold he ends 2 pixels
    // below its top.
    player.y = height - floor_below - 10;
    player.state = c.state;
    player.vsp = fall;
    player.scr_collide_player();
    EXPECT_EQ(player.y == height - floor_below, c.holds)
        << c.floor.name << " " << states::name(c.state) << ", the player is at " << player.y;
    remove(floor);
  }
}

TEST_F(AmongSolids, ARunGetsFasterDownhill) {
  stage.run(1);
  constexpr double gentle = 0.1, steep = 0.2, usual_width = 32;
  auto& slope = make<obj_slope>(player.x - usual_width, player.y + floor_below);
  const struct { double width, height, facing, gain; } cases[] = {
      {.width = 2, .height = 1, .facing = -1, .gain = gentle},
      {.width = 2, .height = 2, .facing = -1, .gain = steep},
      {.width = 2, .height = 1, .facing = 1, .gain = 0},  // uphill
      {.width = -2, .height = 1, .facing = 1, .gain = gentle},
  };
  for (const auto& [width, height, facing, gain] : cases) {
    // A mirrored slope reaches to the left of its x. Starting 32 pixels left of him with width 2,
    // or 32 right of him with width -2, it spans the same 64 pixels with him in the middle.
    slope.x = player.x - usual_width * (width > 0 ? 1 : -1);
    slope.scale_x = width;
    slope.scale_y = height;
    player.xscale = facing;
    player.movespeed = 10;
    player.scr_player_addslopemomentum(gentle, steep);
    EXPECT_DOUBLE_EQ(player.movespeed, 10 + gain) << width << " x " << height << ", " << facing;
  }
}

}  // namespace
