// What is left of earlier editions: things that a room may still place, and a slap that no move uses any more.

#include "attic/player/clothes.h"
#include "attic/player/older_slap.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct OlderThings : testing::Test {
  Stage stage{{"P..", "###"}};
  obj_player1& player = stage.player();
};

TEST_F(OlderThings, TheCharacterSwitchTurnsTheChefIntoThePrankster) {
  make<obj_characterswitch>(player.x, player.y);
  stage.run(1);
  EXPECT_EQ(player.character, "N");
  EXPECT_FALSE(exists<obj_characterswitch>());
}

TEST_F(OlderThings, EachPressAtTheDresserChangesTheOutfit) {
  make<obj_dresser>(player.x, player.y);
  for (const int next : {2, 3, 4, 5, 6, 1, 2}) {  // after the sixth outfit comes the first
    stage.tap(Key::up).run(2);
    EXPECT_EQ(player.paletteselect, next);
  }
}

TEST_F(OlderThings, TheSlapBreaksGlassAndNoOtherBlock) {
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

}  // namespace
