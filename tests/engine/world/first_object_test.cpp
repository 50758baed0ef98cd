// An example for newcomers: a new thing for the levels, and a test that plays with it. It needs nothing but the
// engine's headers and the stage.
#include "engine/world.h"
#include "tests/stage.h"

// Throws up whatever falls on it, and breaks at the second throw.
struct obj_trampoline : Thing {
  KIND(obj_trampoline, Thing)
  int throws_left = 2;
  void create() override { mask = sprite_named("spr_solid"); }  // it has the box of this sprite, and is not seen
  void step() override {
    for (auto& thing : all<Thing>()) {
      const bool falls_on_it = thing.vsp > 0 && thing.overlaps(*this);
      if (!falls_on_it) continue;
      thing.vsp = -14;  // pixels a frame, upwards
      --throws_left;
    }
    if (throws_left <= 0) destroy(*this);
  }
};
DEFINE_KIND(obj_trampoline)

TEST(FirstObject, ThrowsThePlayerUpAndBreaksAtTheSecondThrow) {
  Stage s({"...........",
           "...........",
           "...........",
           "...........",
           "P..........",
           "###########"});
  s.play("none*10");  // the player comes to rest on the ground
  const double ground = s.player().y;
  make<obj_trampoline>(0, ground + 30);  // around the player's feet
  double highest = ground;
  s.play("none*40", [&](const obj_player1& player) { if (player.y < highest) highest = player.y; });
  EXPECT_LT(highest, ground - 150);
  s.play("none*200");
  EXPECT_FALSE(exists<obj_trampoline>());
}
