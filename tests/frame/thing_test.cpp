#include "frame/thing.h"

#include <gtest/gtest.h>

#include "engine/files.h"
#include "engine/room.h"
#include "level/objects/movers/platforms.h"
#include "sprites.h"

namespace {

struct obj_walker : Thing {
  KIND(obj_walker, Thing)
  double speed = 0;  // kept up like that of a runner, also against walls
  obj_walker() { sprite = spr_player_mask; }
  void step() override {
    hsp = speed;
    scr_collide();
  }
};
DEFINE_KIND(obj_walker)

constexpr int floor_y = 640, standing = floor_y - floor_below;

struct Moving : testing::Test {
  ~Moving() override { empty_world(); }

  template <class T>
  T& put(double x, double y, double wide = 1, double high = 1) {
    T& piece = make<T>(x, y);
    piece.scale_x = wide;
    piece.scale_y = high;
    return piece;
  }
  void ground(double from = 0, double to = 1600) { put<obj_solid>(from, floor_y, (to - from) / cell, 2); }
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
  for (int row : {-321, -320, -1, 0, 1, 319}) {
    put<obj_solid>(-64, row, 8);
    auto& one = walker(0, row - floor_below - 30);
    run(40);
    EXPECT_EQ(one.y, row - floor_below);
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
  double top = one.y;
  do {
    run(1);
    top = std::min<double>(top, one.y);
  } while (!one.grounded);
  EXPECT_EQ(standing - top, 132);
  EXPECT_EQ(one.y, standing);
}

// A landing that ends exactly on the floor keeps its full speed for one frame.
TEST_F(Moving, AnExactLandingIsGroundedAtFullSpeedOnce) {
  ground();
  auto& one = walker(100, standing - 8);
  one.vsp = 8;
  run(1);
  EXPECT_TRUE(one.grounded);
  EXPECT_EQ(one.vsp, 8.5);
  run(1);
  EXPECT_EQ(one.vsp, 0.5);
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
    const int plateau = begin + 2 * w, peak = plateau + 96;
    end = peak + 4 * w;
    ground();
    // Up to the plateau, which lies on two rows
    put<obj_slope>(begin, floor_y - h, wide, high);
    put<obj_slope>(begin + w, floor_y - 2 * h, wide, high);
    put<obj_solid>(begin + w, floor_y - h, wide, high);
    put<obj_solid>(plateau, floor_y - 2 * h, 3, 2 * high);
    // The peak, on a ground that is as high as the plateau
    put<obj_slope>(peak, floor_y - 3 * h, wide, high);
    put<obj_slope>(peak + 2 * w, floor_y - 3 * h, -wide, high);
    put<obj_solid>(peak, floor_y - 2 * h, 2 * wide, 2 * high);
    // Down to the floor
    put<obj_slope>(peak + 3 * w, floor_y - 2 * h, -wide, high);
    put<obj_solid>(peak + 2 * w, floor_y - h, wide, high);
    put<obj_slope>(end, floor_y - h, -wide, high);
  }
};

TEST_F(OnCourse, ARunnerIsNeverInTheAir) {
  for (auto [wide, high] : {std::pair{1, 1}, {2, 1}, {1, 2}})
    for (double speed : {0.5, 3.0, 8.0, 20.0, -0.5, -3.0, -8.0, -20.0}) {
      SCOPED_TRACE(testing::Message() << wide << " x " << high << " at " << speed);
      build_course(wide, high);
      const int first_x = begin - 80, last_x = end + 80;
      auto& one = walker(speed > 0 ? first_x : last_x, standing, speed);
      double top = one.y;
      int in_air = 0, frames = 0;
      for (; one.x > first_x - 10 && one.x < last_x + 10 && frames < 2000; ++frames) {
        run(1);
        in_air += !one.grounded;
        top = std::min<double>(top, one.y);
      }
      EXPECT_EQ(in_air, 0);
      EXPECT_EQ(standing - top, 3 * cell * high) << "the peak is three slopes high";
      EXPECT_EQ(one.y, standing);
      EXPECT_LT(frames, 2000) << "it has not come to the end of the course";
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

constexpr int highest_step = 3;  // pixels: a higher ledge is a wall, or begins a fall

TEST_F(Moving, ALedgeOfThreePixelsIsWalkedUpButNotOneOfFour) {
  const struct {
    double speed;
    int ledge_x, cells;  // where the ledge begins, and how long it is
  } ways[] = {{.speed = 4, .ledge_x = 300, .cells = 20}, {.speed = -20, .ledge_x = -300, .cells = 16}};
  for (const auto& way : ways)
    for (int high : {highest_step, highest_step + 1}) {
      SCOPED_TRACE(testing::Message() << high << " px at " << way.speed);
      ground();
      put<obj_solid>(way.ledge_x, floor_y - high, way.cells);
      auto& one = walker(250, standing, way.speed);
      run(20);
      const bool is_step = high <= highest_step;
      EXPECT_EQ(one.y, is_step ? standing - high : standing);
      EXPECT_EQ(one.hsp, is_step ? way.speed : 0);
      empty_world();
    }
}

TEST_F(Moving, ALedgeOfThreePixelsIsWalkedDownWithoutAFallButNotOneOfFour) {
  const struct {
    double speed;
    int ledge_x, start_x;
  } ways[] = {{.speed = 4, .ledge_x = 0, .start_x = 270}, {.speed = -20, .ledge_x = 300, .start_x = 320}};
  for (const auto& way : ways)
    for (int high : {highest_step, highest_step + 1}) {
      SCOPED_TRACE(testing::Message() << high << " px at " << way.speed);
      ground();
      constexpr int cells = 9;
      put<obj_solid>(way.ledge_x, floor_y - high, cells);
      auto& one = walker(way.start_x, standing - high, way.speed);
      int in_air = 0;
      for (int i = 0; i < 25 && one.x > 100; ++i) {
        run(1);
        in_air += !one.grounded;
      }
      EXPECT_EQ(in_air == 0, high <= highest_step);
      EXPECT_EQ(one.y, standing);
      empty_world();
    }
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

// A walker on a platform that moves to and fro between stops
struct Riding : Moving {
  struct Way {
    double hsp, vsp;
  };
  static constexpr Way ways[] = {{0, -4}, {0, 4}, {3, 0}, {-3, 0}, {2, 1}};

  obj_movingplatform* platform = nullptr;
  obj_walker* rider = nullptr;
  void start_ride(Way way) {
    empty_world();
    platform = &make<obj_movingplatform>(300, 400);
    for (int side : {-1, 1}) {
      make<obj_moving_hstop>(332 + 120 * side, 392);
      make<obj_moving_vstop>(332, 392 + 120 * side);
    }
    rider = &walker(348, 400 - floor_below);
    platform->vmovespeed = 0;
    run(1);
    platform->hmovespeed = way.hsp;
    platform->vmovespeed = way.vsp;
    platform->room_start();
    run(1);
  }
};

TEST_F(Riding, APlatformCarriesItsRiderUpDownAndSideways) {
  for (Way way : ways) {
    SCOPED_TRACE(testing::Message() << way.hsp << ", " << way.vsp);
    start_ride(way);
    const double side = rider->x - platform->x;
    for (int i = 0; i < 200; ++i) {  // there and back
      run(1);
      ASSERT_TRUE(rider->grounded);
      ASSERT_EQ(rider->y, platform->y - floor_below);
      ASSERT_NEAR(rider->x - platform->x, side, 1);
    }
  }
}

TEST_F(Riding, AJumpEndsTheRide) {
  for (Way way : ways) {
    SCOPED_TRACE(testing::Message() << way.hsp << ", " << way.vsp);
    start_ride(way);
    run(200);
    rider->vsp = -8;
    run(3);
    EXPECT_FALSE(rider->platformid);
    EXPECT_LT(rider->y, platform->y - floor_below - 10);
  }
}

TEST_F(Riding, ARiderFallsFromAWholePixelWhenThePlatformIsGone) {
  for (Way way : ways) {
    SCOPED_TRACE(testing::Message() << way.hsp << ", " << way.vsp);
    start_ride(way);
    run(200);
    destroy(*platform);
    run(1);
    EXPECT_FALSE(rider->grounded);
    EXPECT_EQ(rider->y, std::floor(rider->y));
  }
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
  static int lines;  // static, as the listener is a plain function
  lines = 0;
  set_log_listener([](std::string_view) { ++lines; });
  auto& ghost = walker(100, standing, 20);
  ghost.sprite = {};
  run(20);
  set_log_listener(nullptr);
  EXPECT_EQ(ghost.x, 500);
  EXPECT_GT(ghost.y, standing + 90);
  EXPECT_EQ(lines, 1);
}

TEST_F(Moving, TilesOfALayerCanBlockToo) {
  constexpr int full = 1, none = 0, shaped = 5;
  Layer tiles{.name = "Tiles_block", .columns = 3, .rows = 1, .tiles = {full, none, shaped}};
  add_layer(tiles);
  constexpr double gap = 48, y = -16;  // the place at which the thing just fits between the two tiles
  const auto& one = walker(gap, y);
  EXPECT_FALSE(one.tile_meeting(gap, y, "Tiles_block"));
  EXPECT_TRUE(one.tile_meeting(gap - 1, y, "Tiles_block", Thing::full_tiles));
  EXPECT_FALSE(one.tile_meeting(gap + 1, y, "Tiles_block", Thing::full_tiles));
  EXPECT_TRUE(one.tile_meeting(gap + 1, y, "Tiles_block", Thing::shaped_tiles));
  EXPECT_FALSE(one.tile_meeting(0, y - 30, "Tiles_block"));  // above the full tile
  EXPECT_FALSE(one.tile_meeting(0, 0, "nowhere"));
}

TEST_F(Moving, ABumpLiftsAThingOntoALedgeOrMovesNothing) {
  ground();
  constexpr int ledge = 200, high = 20;
  constexpr int before_it = ledge - 16 - 1;  // where the thing's right side touches it
  put<obj_solid>(ledge, floor_y - high, 4);
  auto& one = walker(before_it);
  const bool too_high_a_ledge_stops_it = one.ledge_bump(high - 1);
  EXPECT_TRUE(too_high_a_ledge_stops_it);
  EXPECT_EQ(one.x, before_it);
  EXPECT_EQ(one.y, standing);
  const bool this_ledge_stops_it = one.ledge_bump(high + 2);
  EXPECT_FALSE(this_ledge_stops_it);
  EXPECT_EQ(one.x, before_it + 1);
  EXPECT_EQ(one.y, standing - high);

  one.x = ledge;  // inside it
  one.y = standing;
  EXPECT_EQ(one.try_solid(0, -1, high - 1), -1) << "it should find no free place";
  EXPECT_EQ(one.try_solid(0, -1, high), high);
}

}  // namespace
