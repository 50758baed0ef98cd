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
  std::string worn;
  for (int i = 0; i < 7; ++i) {
    stage.tap(Key::up).run(2);
    worn += std::to_string(player.paletteselect);
  }
  EXPECT_EQ(worn, "2345612") << "after the sixth outfit comes the first";
}

TEST_F(OlderThings, TheSlapBreaksGlassAndNoOtherBlock) {
  for (const auto& [kind, breaks] : {std::pair{&obj_glassblock::kind, true}, {&obj_destroyable::kind, false}}) {
    const AnyRef block = make(*kind, 600, 0);
    auto& slap = make<obj_slaphitbox>(610, 10);
    slap.mask = spr_player_mask;
    stage.run(1);
    EXPECT_EQ(!block, breaks) << kind->name;
    EXPECT_EQ(!slap.alive(), breaks) << kind->name;
  }
}

}  // namespace
