#include "frame/thing.h"

#include <gtest/gtest.h>

#include "engine/room.h"
#include "level/objects/movers/platforms.h"
#include "sprites.h"
#include "tests/log_book.h"

namespace {

// Walks on at its own speed, as a runner does, also against walls.
struct obj_walker : Thing {
  KIND(obj_walker, Thing)
  double speed = 0;
  double highest = 1e9;   // the least y so far
  int frames_in_air = 0;  // so far
  obj_walker() { sprite = spr_player_mask; }
  void step() override {
    hsp = speed;
    scr_collide();
    highest = std::min<double>(highest, y);
    frames_in_air += !grounded;
  }
};
DEFINE_KIND(obj_walker)

constexpr int floor_y = 640;
constexpr int standing = floor_y - floor_below;  // the y of a thing that stands on the floor

struct Moving : testing::Test {
  ~Moving() override { empty_world(); }

  template <class T>
  T& put(double x, double y, double wide = 1, double high = 1) {
    T& piece = make<T>(x, y);
    piece.scale_x = wide;
    piece.scale_y = high;
    return piece;
  }
  void ground() { put<obj_solid>(0, floor_y, 50, 2); }
  obj_walker& walker(double x, double y = standing, double speed = 0) {
    auto& one = make<obj_walker>(x, y);
    one.speed = speed;
    return one;
  }
  static void run(int frames) {
    for (int i = 0; i < frames; ++i) run_frame();
  }
};

TEST_F(Moving, AThingAtRestStandsExactlyOnItsFloorAndKeepsGravityAsItsSpeed) {
  for (int ground_y : {-321, -320, -1, 0, 1, 319}) {
    SCOPED_TRACE(testing::Message() << "a floor at " << ground_y);
    put<obj_solid>(-64, ground_y, 8);
    auto& one = walker(0, ground_y - floor_below - 30);  // falls onto it
    run(40);
    EXPECT_EQ(one.y, ground_y - floor_below);
    EXPECT_EQ(one.vsp, one.grav);
    EXPECT_TRUE(one.grounded);
    empty_world();
  }
}

TEST_F(Moving, AJumpOf11Rises132PixelsAndEndsOnItsRow) {
  ground();
  auto& one = walker(100);
  run(1);
  one.vsp = -11;
  do {
    run(1);
  } while (!one.grounded);
  EXPECT_EQ(standing - one.highest, 132);
  EXPECT_EQ(one.y, standing);
}

TEST_F(Moving, ALandingThatEndsExactlyOnTheFloorKeepsItsSpeedForOneFrame) {
  ground();
  constexpr double speed = 8;
  auto& one = walker(100, standing - speed);
  one.vsp = speed;
  run(1);
  EXPECT_TRUE(one.grounded);
  EXPECT_EQ(one.vsp, speed + one.grav);
  run(1);
  EXPECT_EQ(one.vsp, one.grav);
}

TEST_F(Moving, FallingSpeedEndsAtTen) {
  auto& one = walker(100, 0);
  run(60);
  EXPECT_EQ(one.vsp, 10);
}

// A course over slopes of a size that is given in cells. # is solid ground:
//
//          /\        the peak
//      /#####\       the plateau, on the left of the peak
//     /#######\      the floor is on both sides
struct OnCourse : Moving {
  static constexpr int begin = 480;  // where the first slope begins
  int end = 0;                       // where the last one ends
  void build_course(int wide, int high) {
    const int w = cell * wide, h = cell * high;  // of a slope, in pixels
    constexpr int plateau_cells = 3;
    const int plateau = begin + 2 * w, peak = plateau + plateau_cells * cell;
    end = peak + 4 * w;
    ground();
    // Up to the plateau, which lies on two rows
    put<obj_slope>(begin, floor_y - h, wide, high);
    put<obj_slope>(begin + w, floor_y - 2 * h, wide, high);
    put<obj_solid>(begin + w, floor_y - h, wide, high);
    put<obj_solid>(plateau, floor_y - 2 * h, plateau_cells, 2 * high);
    // The peak, on a ground that is as high as the plateau
    put<obj_slope>(peak, floor_y - 3 * h, wide, high);
    put<obj_slope>(peak + 2 * w, floor_y - 3 * h, -wide, high);
    put<obj_solid>(peak, floor_y - 2 * h, 2 * wide, 2 * high);
    // Down to the floor
    put<obj_slope>(peak + 3 * w, floor_y - 2 * h, -wide, high);
    put<obj_solid>(peak + 2 * w, floor_y - h, wide, high);
    put<obj_slope>(end, floor_y - h, -wide, high);
  }
  // Lets a walker run over the whole course: to the right, or with a negative speed to the left.
  obj_walker& runner(double speed) {
    constexpr int run_up = 80, run_out = 90;  // pixels before and behind the slopes
    auto& one = walker(speed > 0 ? begin - run_up : end + run_up, standing, speed);
    const auto has_arrived = [&] { return speed > 0 ? one.x >= end + run_out : one.x <= begin - run_out; };
    for (int frames = 0; frames < 2000 && !has_arrived(); ++frames) run(1);
    EXPECT_TRUE(has_arrived());
    return one;
  }
};

TEST_F(OnCourse, ARunnerIsNeverInTheAir) {
  for (auto [wide, high] : {std::pair{1, 1}, {2, 1}, {1, 2}})
    for (double speed : {0.5, 3.0, 8.0, 20.0, -0.5, -3.0, -8.0, -20.0}) {
      SCOPED_TRACE(testing::Message() << "slopes of " << wide << " x " << high << " at " << speed);
      build_course(wide, high);
      const auto& one = runner(speed);
      EXPECT_EQ(one.frames_in_air, 0);
      EXPECT_EQ(standing - one.highest, 3 * cell * high) << "the peak is three slopes high";
      EXPECT_EQ(one.y, standing);
      empty_world();
    }
}

TEST_F(Moving, TheBackWallOfASlopeStopsAThingThatFacesIt) {
  ground();
  put<obj_slope>(200, floor_y - cell, -1);  // high on its left side, from x = 168
  auto& one = walker(100, standing, 4);
  run(40);
  EXPECT_EQ(one.box().right, 167);
  EXPECT_EQ(one.hsp, 0);
  EXPECT_TRUE(one.scr_solid_slope(one.x + 1, one.y));
  one.scale_x = -1;
  EXPECT_FALSE(one.scr_solid_slope(one.x + 1, one.y));
}

// A walker near a ledge, with the ledge's height and the walker's speed, which is negative to the left
struct AtALedge : Moving, testing::WithParamInterface<std::tuple<int, double>> {
  const int height = std::get<0>(GetParam());
  const double speed = std::get<1>(GetParam());
  const int ahead = sign(speed);
  const bool is_step = height <= 3;
  static constexpr int start_x = 600;

  // Builds a ledge that begins at the edge, and goes on from there to the right (1) or to the left (-1).
  void build_ledge(int edge, int direction) {
    ground();
    constexpr int cells = 20;
    put<obj_solid>(direction > 0 ? edge : edge - cells * cell, floor_y - height, cells);
  }
};
INSTANTIATE_TEST_SUITE_P(Ledges, AtALedge, testing::Combine(testing::Values(3, 4), testing::Values(4.0, -20.0)));

TEST_P(AtALedge, AThingWalksUpThreePixelsAndIsStoppedByFour) {
  build_ledge(start_x + 50 * ahead, ahead);
  const auto& one = walker(start_x, standing, speed);
  run(20);
  EXPECT_EQ(one.y, is_step ? standing - height : standing);
  EXPECT_EQ(one.hsp, is_step ? speed : 0);
}

TEST_P(AtALedge, AThingWalksDownThreePixelsAndFallsDownFour) {
  constexpr int to_the_edge = 18;  // pixels: the whole box still stands on the ledge
  build_ledge(start_x + to_the_edge * ahead, -ahead);
  const auto& one = walker(start_x, standing - height, speed);
  run(25);
  EXPECT_EQ(one.frames_in_air == 0, is_step);
  EXPECT_EQ(one.y, standing);
}

TEST_F(Moving, AOneWayPlatformHoldsOnlyThingsThatLandOnIt) {
  ground();
  put<obj_platform>(64, floor_y - 96, 4);
  auto& jumper = walker(100);
  run(1);
  jumper.vsp = -11;  // up through the platform
  run(60);
  EXPECT_EQ(jumper.y, standing - 96);
  EXPECT_TRUE(jumper.grounded);
  EXPECT_FALSE(jumper.scr_solid(jumper.x, jumper.y));
}

TEST_F(Moving, AThingInsideAOneWayPlatformFallsThroughIt) {
  ground();
  constexpr int platform_y = floor_y - 96;
  put<obj_platform>(64, platform_y, 4);
  auto& inside = walker(100, platform_y - floor_below + 6);  // its feet are six pixels below the platform's surface
  run(60);
  EXPECT_EQ(inside.y, standing);
}

// A walker on a platform that moves to and fro between stops, with its speeds to the right and down
struct Riding : Moving, testing::WithParamInterface<std::pair<double, double>> {
  static constexpr double start_x = 300, start_y = 400;
  obj_movingplatform& platform = make<obj_movingplatform>(start_x, start_y);
  obj_walker& rider = walker(start_x + 48, start_y - floor_below);
  Riding() {
    constexpr double middle_x = start_x + 32, middle_y = start_y - 8, reach = 120;  // of the way between the stops
    for (int side : {-1, 1}) {
      make<obj_moving_hstop>(middle_x + reach * side, middle_y);
      make<obj_moving_vstop>(middle_x, middle_y + reach * side);
    }
    run(1);  // the platform rests until its `room_start`
    std::tie(platform.hmovespeed, platform.vmovespeed) = GetParam();
    platform.room_start();
    run(1);
  }
};
INSTANTIATE_TEST_SUITE_P(Ways, Riding, testing::Values(std::pair(0, -4), std::pair(0, 4), std::pair(3, 0),
                                                       std::pair(-3, 0), std::pair(2, 1)));

TEST_P(Riding, APlatformCarriesItsRiderUpDownAndSideways) {
  const double side = rider.x - platform.x;
  for (int i = 0; i < 200; ++i) {  // there and back
    run(1);
    ASSERT_TRUE(rider.grounded);
    ASSERT_EQ(rider.y, platform.y - floor_below);
    ASSERT_NEAR(rider.x - platform.x, side, 1);
  }
}

TEST_P(Riding, AJumpEndsTheRide) {
  run(200);
  rider.vsp = -8;
  run(3);
  EXPECT_FALSE(rider.platformid);
  EXPECT_LT(rider.y, platform.y - floor_below - 10);
}

TEST_P(Riding, ARiderFallsFromAWholePixelWhenThePlatformIsGone) {
  run(200);
  destroy(platform);
  run(1);
  EXPECT_FALSE(rider.grounded);
  EXPECT_EQ(rider.y, std::floor(rider.y));
}

TEST_F(Moving, ABoxOfOnePixelIsStoppedByFloorsAndWalls) {
  ground();
  put<obj_solid>(300, floor_y - 64, 1, 2);
  auto& grain = walker(100, floor_y - 40, 20);
  grain.scale_x = grain.scale_y = 1.0 / 32;
  ASSERT_EQ(grain.box().columns(), 1);
  run(30);
  EXPECT_EQ(grain.box().bottom, floor_y - 1);
  EXPECT_EQ(grain.box().right, 299);
}

TEST_F(Moving, AThingWithoutAMaskPassesFloorsAndWallsAndIsReportedOnce) {
  ground();
  put<obj_solid>(300, floor_y - 64, 1, 2);
  const LogBook log;
  constexpr int start_x = 100, speed = 20, frames = 20;
  auto& ghost = walker(start_x, standing, speed);
  ghost.sprite = {};
  run(frames);
  EXPECT_EQ(ghost.x, start_x + speed * frames) << "the wall should not stop it";
  EXPECT_GT(ghost.y, standing + 90) << "the floor should not stop it";
  EXPECT_EQ(log.lines.size(), 1u);
}

TEST_F(Moving, TilesOfALayerCanBlockToo) {
  constexpr int full = 1, none = 0, shaped = 5;
  Layer tiles{.name = "Tiles_block", .columns = 3, .rows = 1, .tiles = {full, none, shaped}};
  add_layer(tiles);
  constexpr double gap = 48, y = -16;  // the place at which the thing just fits between the two tiles
  const auto& one = walker(gap, y);
  const auto meets = [&](double x, Thing::Tiles shape) { return one.tile_meeting(x, y, "Tiles_block", shape); };
  EXPECT_FALSE(meets(gap, Thing::all_tiles));
  EXPECT_TRUE(meets(gap - 1, Thing::full_tiles));
  EXPECT_FALSE(meets(gap + 1, Thing::full_tiles)) << "the tile on the right has another shape";
  EXPECT_TRUE(meets(gap + 1, Thing::shaped_tiles));
  EXPECT_FALSE(one.tile_meeting(0, y - 30, "Tiles_block")) << "above the full tile";
  EXPECT_FALSE(one.tile_meeting(0, 0, "nowhere"));
  all_layers().clear();
}

// A thing right in front of a ledge
struct Bumping : Moving {
  static constexpr int ledge_x = 200, height = 20, start_x = ledge_x - 17;
  obj_walker& thing = walker(start_x);
  Bumping() {
    ground();
    put<obj_solid>(ledge_x, floor_y - height, 4);
  }
};

TEST_F(Bumping, LiftsTheThingOntoALedgeThatIsLowEnough) {
  const bool is_lifted = !thing.ledge_bump(height + 2);
  EXPECT_TRUE(is_lifted);
  EXPECT_EQ(thing.x, start_x + 1);
  EXPECT_EQ(thing.y, standing - height);
}

TEST_F(Bumping, MovesNothingIfTheLedgeIsTooHigh) {
  const bool is_stopped = thing.ledge_bump(height - 1);
  EXPECT_TRUE(is_stopped);
  EXPECT_EQ(thing.x, start_x);
  EXPECT_EQ(thing.y, standing);
}

TEST_F(Bumping, CountsTheStepsOutOfTheLedge) {
  thing.x = ledge_x;  // inside it
  EXPECT_EQ(thing.try_solid(0, -1, height - 1), -1) << "it should find no free place";
  EXPECT_EQ(thing.try_solid(0, -1, height), height);
}

}  // namespace
