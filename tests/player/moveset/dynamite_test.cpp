#include "player/moveset/dynamite.h"

#include "level/objects/blocks/blocks.h"
#include "tests/player/moveset/plays.h"

struct Flight {
  int frames = 0;       // until the explosion
  double distance = 0;  // to its place, in pixels
};

static Flight throw_dynamite(Stage& s, double x) {
  auto& stick = make<obj_dynamite>(x, s.player().y);
  stick.vsp = -6;
  Flight flight;
  while (!exists<obj_dynamiteexplosion>() && flight.frames < 200) {
    s.run(1);
    ++flight.frames;
  }
  flight.distance = s.find<obj_dynamiteexplosion>().x - x;
  return flight;
}

TEST(Dynamite, BouncesUntilItsFuseEndsOrItMeetsABlock) {
  Stage s(plain);
  constexpr double from = 600, block_x = 800;
  constexpr int fuse = 120;  // frames
  const Flight free_flight = throw_dynamite(s, from);
  EXPECT_EQ(free_flight.frames, fuse);
  EXPECT_GT(from + free_flight.distance, block_x + 200);

  s.run(60);
  const Ref<obj_destroyable> block = make<obj_destroyable>(block_x, s.player().y);
  const Flight stopped = throw_dynamite(s, from);
  EXPECT_LT(stopped.frames, fuse / 2);
  EXPECT_NEAR(from + stopped.distance, block_x, 32) << "the stick should explode right before the block";
  s.run(5);
  EXPECT_FALSE(block);
}
