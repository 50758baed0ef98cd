/*
 * Lays the older slap on a block, away from the player, and checks that glass and slap vanish
 * together, while another kind of block leaves both in place.
 */
#include "attic/player/older_slap.h"

#include "sprites.h"
#include "tests/stage.h"

TEST(OlderSlap, BreaksGlassAndNoOtherBlock) {
  Stage stage({"P..", "###"});
  constexpr double x = 600, y = 0;  // out of the player's reach
  for (const auto& [kind, breaks] : {std::pair{&obj_glassblock::kind, true}, {&obj_destroyable::kind, false}}) {
    const AnyRef block = make(*kind, x, y);
    auto& slap = make<obj_slaphitbox>(x + 10, y + 10);
    slap.mask = spr_player_mask;
    stage.run(1);
    EXPECT_EQ(!block, breaks) << kind->name;
    EXPECT_EQ(!slap.alive(), breaks) << kind->name;
  }
}
