/*
 * Throws a stick twice from the same place in one stage, first in the open and then towards a
 * block, and compares when and where each explodes.
 */
#include "player/moveset/dynamite.h"

#include "level/objects/blocks/blocks.h"
#include "tests/player/moveset/plays.h"

struct Explosion {
  int after;  // frames
  double x;
};

// Throws a stick to the right, and waits for its explosion.
static Explosion throw_dynamite(Stage& s, double from) {
  make<obj_dynamite>(from, s.player().y).vsp = -6;
  const int frames = run_until(s, [] { return exists<obj_dynamiteexplosion>(); });
  return {frames, s.find<obj_dynamiteexplosion>().x};
}

TEST(Dynamite, BouncesUntilItsFuseEndsOrItMeetsABlock) {
  Stage s(plain);
  constexpr double from = 600, block_x = 800;
  constexpr int fuse = 120;  // frames
  const Explosion in_the_open = throw_dynamite(s, from);
  EXPECT_EQ(in_the_open.after, fuse);
  EXPECT_GT(in_the_open.x, block_x + 200) << "the stick should fly past the place where the block will be";

  // The first explosion has to be gone before the second throw, since run_until asks only whether
  // one exists and would otherwise stop at once and report the old place.
  s.run(60);  // until the explosion is over
  const Ref<obj_destroyable> block = make<obj_destroyable>(block_x, s.player().y);
  const Explosion at_block = throw_dynamite(s, from);
  EXPECT_LT(at_block.after, fuse / 2);
  EXPECT_NEAR(at_block.x, block_x, 32) << "the stick should explode right before the block";
  s.run(5);
  EXPECT_FALSE(block);
}
