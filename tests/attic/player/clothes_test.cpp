/*
 * Stands the player on the older switch and dresser: the switch works without a key and is used
 * up, while the dresser changes the outfit once for each press of up.
 */
#include "attic/player/clothes.h"

#include "player/core/player.h"
#include "tests/stage.h"

struct OlderClothes : testing::Test {
  Stage stage{{"P..", "###"}};
  obj_player1& player = stage.player();
};

TEST_F(OlderClothes, TheCharacterSwitchTurnsTheChefIntoThePrankster) {
  make<obj_characterswitch>(player.x, player.y);
  stage.run(1);
  EXPECT_EQ(player.character, "N");
  EXPECT_FALSE(exists<obj_characterswitch>());
}

TEST_F(OlderClothes, EachPressAtTheDresserChangesTheOutfit) {
  make<obj_dresser>(player.x, player.y);
  for (const int next : {2, 3, 4, 5, 6, 1, 2}) {  // after the sixth outfit comes the first
    stage.tap(Key::up).run(2);
    EXPECT_EQ(player.paletteselect, next);
  }
}
