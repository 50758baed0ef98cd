#include "frame/thing.h"

#include <gtest/gtest.h>

#include "level/objects/solids.h"
#include "sprites.h"

namespace {

struct obj_walker : Thing {
  KIND(obj_walker, Thing)
  obj_walker() { sprite = spr_player_mask; }
  void step() override { scr_collide(); }
};

// A stage is 20 cells wide; its floor is at y = 320, so a walker stands at y = 274.
struct Moving : testing::Test {
  ~Moving() override { empty_world(); }
  template <class T>
  T& put(double x, double y, double wide = 1, double high = 1) {
    T& piece = make<T>(x, y);
    piece.scale_x = wide;
    piece.scale_y = high;
    return piece;
  }
  obj_walker& walker(double x, double y = 274) { return make<obj_walker>(x, y); }
};

TEST_F(Moving, AWalkerStandsOnAFloor) {
  put<obj_solid>(0, 320, 20);
  auto& one = walker(100, 200);
  for (int i = 0; i < 60; ++i) run_frame();
  EXPECT_EQ(one.y, 274);
  EXPECT_TRUE(one.grounded);
  EXPECT_EQ(one.vsp, one.grav);
}

}  // namespace
