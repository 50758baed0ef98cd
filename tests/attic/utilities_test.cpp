/*
 * Runs a Vector2 through arithmetic in place, where each step starts from the last result, and
 * checks whether a block beside the player outlives scr_piggyblock_destroy.
 */
#include "attic/utilities.h"

#include "frame/solids.h"
#include "tests/stage.h"

static void expect_at(const Vector2& v, double x, double y) { EXPECT_EQ(std::pair(v.x, v.y), std::pair(x, y)); }

TEST(Vector2, ChangesInPlaceByNumbers) {
  Vector2 v;
  v.Update(1, 2);
  expect_at(v, 1, 2);
  v.Add(2, 4);
  expect_at(v, 3, 6);
  v.Multiply(4, 2);
  expect_at(v, 12, 12);
  v.Divide(3, 6);
  expect_at(v, 4, 2);
}

TEST(Vector2, ChangesInPlaceByAnotherVector) {
  Vector2 v;
  v.UpdateVector({4, 2});
  expect_at(v, 4, 2);
  // The vector is its own argument: 4 + 4 and 2 + 2 have to come out although it changes during
  // the call.
  v.AddVector(v);
  expect_at(v, 8, 4);
  v.MultiplyVector({3, 5});
  expect_at(v, 24, 20);
  v.DivideVector({2, 4});
  expect_at(v, 12, 5);
}

TEST(PiggyBlock, BreaksWhenADeadlyMoveTouchesIt) {
  for (const bool deadly : {false, true}) {
    Stage s({"#........#", "#..P.....#", "##########"});
    obj_player1& player = s.run(3).player();
    Instance& block = make<obj_solid>(player.box().right + 1, player.y);
    // The call may destroy the block, so the check asks this Ref and leaves `block` alone.
    const Ref<Instance> remembered = block;
    player.instakillmove = deadly;
    scr_piggyblock_destroy(block);
    EXPECT_EQ(remembered.exists(), !deadly) << (deadly ? "a deadly move" : "a plain touch");
  }
}
