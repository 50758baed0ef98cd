// An example for newcomers: a new thing for the levels, and a test that plays with it. It needs nothing but the
// engine's headers and the stage.
#include "engine/world.h"
#include "tests/stage.h"

struct obj_trampoline : Thing {
  KIND(obj_trampoline, Thing)
  int bounces = 0;
  void create() override { mask = sprite_named("spr_solid"); }  // it has the box of this sprite, and is not seen
  void step() override {
    for (auto& thing : all<Thing>()) {
      if (thing.vsp <= 0 || !thing.overlaps(*this)) continue;
      thing.vsp = -14;
      ++bounces;
    }
    if (bounces == 2) destroy(*this);
  }
};
DEFINE_KIND(obj_trampoline)

TEST(FirstObject, ThrowsThePlayerUpTwice) {
  Stage s({"...........",
           "...........",
           "...........",
           "...........",
           "P..........",
           "###########"});
  s.run(10);
  const double floor = s.player().y;
  make<obj_trampoline>(0, floor + 30);  // around the player's feet
  double top = floor;
  for (int i = 0; i < 40; ++i) {
    s.run(1);
    top = std::min<double>(top, s.player().y);
  }
  EXPECT_LT(top, floor - 150);
  s.run(200);
  EXPECT_FALSE(exists<obj_trampoline>());
}
