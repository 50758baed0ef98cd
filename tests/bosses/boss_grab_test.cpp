// A boss whom the player has grabbed. One blow sends him flying, but in the rush on the tower's roof, where all guards
// come back, a whole series comes first. A player who only runs into a boss begins no blows.

#include "bosses/floor/dizirozad.h"
#include "frame/screen.h"
#include "tests/player/moveset/plays.h"

enum Occasion { own_fight, rush };

// Lets the player grab a painter with five hits left, who takes the longest series.
static Boss& grab(Stage& s, Occasion occasion) {
  const obj_player& player = s.run(2).player();
  auto& boss = make<obj_dizirozad>(player.x + 40, player.y);
  boss.zadivadaz = occasion == rush;
  boss.leave_hits(5);
  boss.grabbedby = 1;  // the first player
  boss.scr_boss_grabbed();
  return boss;
}

TEST(BossGrab, OneBlowSendsABossFlying) {
  Stage s(plain);
  const Boss& boss = grab(s, own_fight);
  s.run(2);
  EXPECT_EQ(boss.state, states::hit);
  EXPECT_EQ(boss.hithsp, 25) << "the boss should fly as after a blow at full speed";
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST(BossGrab, InTheRushEverySixthBlowTakesHealth) {
  Stage s(plain);
  const Boss& boss = grab(s, rush);
  const int blows = s.player().punchcount;
  EXPECT_EQ(blows, 20);
  std::string lost;  // numbers of the blows that took a part of the boss's health
  int health = boss.zadivadaz_subhp;
  run_until(s, [&] { return boss.state != states::supergrab; }, half_a_minute, [&] {
    if (boss.zadivadaz_subhp < health) lost += concat(blows - s.player().punchcount, " ");
    health = boss.zadivadaz_subhp;
  });
  EXPECT_EQ(lost, "6 12 18 ");
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST(BossGrab, TheViewClosesInWhileTheBlowsOfTheRushFall) {
  Stage s(plain);
  grab(s, rush);
  run_until(s, [&] { return s.player().punchcount == 1; });  // one blow is left
  EXPECT_LT(screensizer().camzoom, 0.6) << "about half of the view should show";
  s.play("none?normal");
  EXPECT_EQ(screensizer().camzoom, 1);
}

TEST(BossGrab, APlayerWhoseBossIsGoneStandsAgain) {
  Stage s(plain);
  destroy(grab(s, rush));
  s.run(2);
  EXPECT_EQ(s.player().state, states::normal);
}

// The hit-stop of the first blow shakes the player, who may stand right beside a wall.
TEST(BossGrab, ThePlayerCanStrikeWithHisBackToTheWall) {
  for (int seed = 0; seed < 10; ++seed) {
    Stage s({"#..............", "#..............", "#P.............", "###############"});
    chance.seed(seed);
    obj_player& player = s.play("left*30 right").player();
    auto& boss = make<obj_dizirozad>(player.x, player.y);
    boss.zadivadaz = true;
    boss.state = states::stun;
    boss.stunned = 100;
    s.run(1);  // in which the painter makes his contact box
    player.state = states::punch;
    player.show(player.spr_breakdanceuppercut);
    player.vsp = -12;
    s.play("none?supergrab none?normal");
    const double at_wall = player.x;
    s.play("right*30");
    EXPECT_GT(player.x, at_wall) << "with the seed " << seed;
  }
}

// ---- A bump ------------------------------------------------------------------------------------

// Lets the player bump into a dazed painter in the middle of this move, which dazes him anew.
static const Boss& run_into(Stage& s, Occasion occasion, int move) {
  obj_player& player = s.run(2).player();
  auto& boss = make<obj_dizirozad>(player.x, player.y);
  boss.zadivadaz = occasion == rush;
  boss.state = states::stun;
  boss.stunned = 100;
  s.run(1);  // in which the painter makes his contact box
  player.state = move;
  player.movespeed = 8;
  s.hold(Key::right, Key::attack).run(3);
  return boss;
}

TEST(BossBump, BeginsNoBlowsInTheRush) {
  Stage s(plain);
  const Boss& boss = run_into(s, rush, states::mach2);
  EXPECT_EQ(boss.state, states::stun);
  EXPECT_GT(boss.stunned, 100) << "the bump should have dazed him anew";
}

TEST(BossBump, DazesABossForLongerByARunThanByASkid) {
  struct Bump {
    int move;
    double stuns_for;  // frames
  };
  for (const auto& [move, stuns_for] : {Bump{states::mach2, 1000}, Bump{states::machslide, 200}}) {
    Stage s(plain);
    EXPECT_NEAR(run_into(s, own_fight, move).stunned, stuns_for, 20) << states::name(move);
  }
}
