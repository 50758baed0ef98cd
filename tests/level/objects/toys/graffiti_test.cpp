#include "level/objects/toys/graffiti.h"

#include "global.h"
#include "level/cycle/finds/companions.h"
#include "player/core/looks.h"
#include "sprites.h"
#include "tests/stage.h"

TEST(Graffiti, ATauntAtGraffitiCountsOnceOnFootAndOnTheRat) {
  for (const bool rides : {false, true}) {
    Stage s(TerrainText{"............", "............", "P...........", "############"});
    s.run(10);
    make<obj_graffiti>(s.player().x, s.player().y);
    if (rides) scr_switchvavevar();
    bool walks = false;
    s.play("none*5 taunt*2 none*80 taunt*2 none*80",
           [&](const obj_player1& player) { walks |= player.sprite == player.spr_victory; });
    EXPECT_EQ(global.graffiticount, 1);
    EXPECT_EQ(walks, !rides) << "the rider should stay on his rat";
    EXPECT_EQ(s.player().state, rides ? states::ratmount : states::normal);

    global.graffiticount = global.graffitimax - 1;
    make<obj_graffiti>(s.player().x, s.player().y);
    s.play("taunt*2 none*200");
    EXPECT_TRUE(exists<obj_keyfollow>()) << "the last graffiti should bring a key";
    EXPECT_EQ(s.player().state, rides ? states::ratmount : states::normal);
  }
}
