// What the last guards once struck with.

#include "attic/bosses/loose_pieces.h"

#include "tests/stage.h"

static const TerrainText yard = {"#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#P.............................#",
                                 "################################"};

TEST(LoosePieces, EachEndsByItself) {
  const struct {
    Kind& kind;
    int frames;
  } pieces[] = {{obj_moustachehitbox::kind, 132},  // 10 of waiting, 120 of growing, 2 of shrinking
                {obj_sausageeyes::kind, 120},      // to the wall, by 4 pixels
                {obj_zadivadazsword::kind, 34},    // out of the room, by 16
                {obj_zadivadazstomp::kind, 90},    // as far, by 40 each 5 frames, and the last blast
                {obj_zerodizazfallout::kind, 1501}};
  for (const auto& [kind, frames] : pieces) {
    SCOPED_TRACE(kind.name);
    Stage s(yard);
    make(kind, 500, 178);
    int lasted = 0;
    for (; count(kind) && lasted < 2000; ++lasted) s.run(1);
    EXPECT_NEAR(lasted, frames, frames / 10);
  }
}

TEST(LoosePieces, TheCarrierLetsItsEnemyOut) {
  Stage s(yard);
  make<obj_zerodizazbaddie>(500, 178);
  s.run(20);
  EXPECT_EQ(count<obj_baddie>(), 0);
  s.run(120);
  EXPECT_FALSE(exists<obj_zerodizazbaddie>());
  EXPECT_EQ(count<obj_baddie>(), 1);
}

TEST(LoosePieces, AnArmInTheWallStrikesWhoComesNear) {
  Stage s(yard);
  make<obj_fakepeplimb>(400, 178);
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
  s.player().x = 350;
  s.run(20);
  EXPECT_EQ(s.player().state, states::hurt);
}
