/*
 * Walks the player over different grounds and looks in `global.debris_list` for the grains his
 * steps throw up.
 */
#include "player/core/footsteps.h"

#include <algorithm>

#include "global.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

TEST(Footsteps, ThrowUpTheGroundOfTheLevel) {
  const struct { const char* room; Sprite grain; } grounds[] = {
      {.room = "badland_1", .grain = spr_sandparticle},
      {.room = "plage_entrance", .grain = spr_beachsandparticle},
      {.room = "space_6", .grain = spr_planetparticle},
      {.room = "freezer_1", .grain = spr_snowparticle},
  };
  for (const auto& [room, grain] : grounds) {
    Stage stage(room_named(room));
    bool flies = false;
    // Looks after each frame, as a grain may be gone again when the walk ends.
    stage.play("right*40", [&](const obj_player1&) {
      flies |= std::ranges::count(global.debris_list, grain, &debris_record::sprite) > 0;
    });
    EXPECT_TRUE(flies) << room;
  }
}

// Walks twice with the same keys, with and without sand, and then draws a number. The two agree
// only if the grains took none from `chance`.
TEST(Footsteps, DrawNothingFromTheChanceOfPlay) {
  const auto luck_after_a_walk = [](bool through_sand) {
    Stage stage({"P...................................", "####################################"});
    if (through_sand) make<obj_sandparticle>();
    stage.play("right*40");
    // Makes sure that the sand did throw grains, or equal numbers would prove nothing.
    EXPECT_EQ(global.debris_list.empty(), !through_sand);
    return chance.whole(0, 1000000);
  };
  EXPECT_EQ(luck_after_a_walk(true), luck_after_a_walk(false));
}

}  // namespace
