#include "player/core/player.h"
#include "sprites.h"
#include "tests/stage.h"

TEST(Looks, SecondCharacterKeepsWhatHeHasNoPictureFor) {
  Stage s({"P..", "###"});
  auto& player = s.find<obj_player1>();
  EXPECT_EQ(player.sprite, spr_player_idle);
  EXPECT_NE(player.spr_machfreefall, player.spr_fall);

  player.character = "N";
  player.scr_characterspr();

  EXPECT_EQ(player.spr_idle, spr_playerN_idle);
  EXPECT_EQ(player.spr_machfreefall, player.spr_fall);
  EXPECT_EQ(player.spr_wallsplat, spr_player_wallsplat);
  EXPECT_EQ(player.spr_fall2, spr_player_fall2);
}
