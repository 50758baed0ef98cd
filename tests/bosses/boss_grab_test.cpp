#include "bosses/floor/boss.h"
#include "frame/screen.h"
#include "tests/player/moveset/plays.h"

static constexpr int blows_in_rush = 20;

enum Occasion { own_fight, rush_of_last_fight };

// Puts a painter with two hits left into the player's hands.
static Boss& grab(Stage& s, Occasion occasion) {
  const bool rush = occasion == rush_of_last_fight;
  obj_player& player = s.run(2).player();
  auto& boss = *make(*kind_named("obj_dizirozad"), player.x + 40, player.y).as<Boss>();
  boss.zadivadaz = rush;
  boss.prevhp = boss.elitehit = 2;
  boss.state = player.state = states::supergrab;
  boss.grabbedby = 1;
  player.supergrabstate = states::punch;
  player.baddiegrabbedID = boss;
  player.sprite = player.spr_suplexmash1;
  player.frame = player.frames() - 1;
  player.supergrabx = 40;
  player.zadivadaz = rush;
  player.punchcount = rush ? blows_in_rush : 0;
  player.subhpshot = player.subhpshot_max = 5;
  return boss;
}

TEST(BossGrab, OneBlowSendsABossFlying) {
  Stage s(plain);
  Boss& boss = grab(s, own_fight);
  s.run(2);
  EXPECT_EQ(boss.state, states::hit);
  EXPECT_EQ(boss.hithsp, 25);
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST(BossGrab, TwentyBlowsInTheRushTakeABosssHealthInPartsAndZoomIn) {
  Stage s(plain);
  Boss& boss = grab(s, rush_of_last_fight);
  std::string lost;  // numbers of the blows that took a part of the boss's health
  int health = 3;
  for (int frames = 0; frames < 400 && boss.state == states::supergrab; ++frames) {
    s.run(1);
    if (boss.zadivadaz_subhp < health && boss.state == states::supergrab)
      lost += concat(blows_in_rush - s.player().punchcount, " ");
    health = boss.zadivadaz_subhp;
    if (s.player().punchcount == 1) {
      EXPECT_LT(screensizer().camzoom, 0.6);
    }
  }
  EXPECT_EQ(lost, "6 12 18 ");
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_EQ(screensizer().camzoom, 1);
}

TEST(BossGrab, APlayerWhoseBossIsGoneStandsAgain) {
  Stage s(plain);
  destroy(grab(s, rush_of_last_fight));
  s.run(2);
  EXPECT_EQ(s.player().state, states::normal);
}
