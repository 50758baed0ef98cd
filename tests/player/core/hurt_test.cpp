/*
 * Calls scr_hurtplayer directly on a player in a walled room and reads what the blow changed: his
 * state and speed, the points, the damage counter, the health in a boss fight or the heat meter. A
 * player who is still hurt is spared on foot, so the tests that need several blows call recover()
 * before each one. recover() leaves the counters in `global` alone, and they add up within a test.
 * Frames pass only where a test runs the stage.
 */
#include "bosses/fight/controller.h"
#include "bosses/fight/health_cards.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blows/spikes.h"
#include "player/core/hardmode.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "tests/stage.h"

namespace {

struct Hurt : testing::Test {
  Stage stage{{"#..........#", "#..........#", "#..........#", "#..........#", "#..........#", "#..........#",
               "#..........#", "#..P.......#", "############"}, "farm"};
  obj_player1& player = stage.player();
  // The source stands 300 to the right of the player, so a turn towards it gives an xscale of 1.
  obj_spike& source = make<obj_spike>(player.x + 300, player.y);
  // Enough points that the 50 a hit costs can be taken in full; tests that need fewer set their
  // own.
  Hurt() { global.collect = 1000; }

  // Undoes what a hit leaves on the player, so that the next one counts: the `hurted` flag spares
  // him on foot. Shield, parry timer and ride stay as they are.
  void recover() {
    player.hurted = false;
    player.state = states::normal;
    player.sprite = player.spr_idle;
  }
};

TEST_F(Hurt, AHitTurnsThePlayerToItsSourceAndThrowsHimUp) {
  // He looks away from the source first; otherwise the check of xscale would pass without a turn.
  player.xscale = -1;
  player.scr_hurtplayer(source);
  EXPECT_EQ(player.state, states::hurt);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_EQ(player.sprite, player.spr_hurtjump);
  EXPECT_EQ(player.vsp, -14);
}

TEST_F(Hurt, AHitCostsPointsAndComboTimeOnce) {
  global.combotime = 60;
  player.scr_hurtplayer(source);
  // No frame passes between the two blows, so the second meets a player who is already hurt. It
  // must change nothing: 950 points are left, not 900, and the damage counter stays at 1.
  player.scr_hurtplayer(source);
  EXPECT_EQ(global.collect, 1000 - 50);
  EXPECT_EQ(global.combotime, 60 - 25);
  EXPECT_EQ(global.player_damage, 1);
  EXPECT_EQ(count<obj_pizzaloss>(), 10);
  EXPECT_EQ(first<obj_negativenumber>()->number, "-50");
}

TEST_F(Hurt, AHitNeverCostsMorePointsThanThereAre) {
  // Fewer points than the 50 a hit costs, so the total has to stop at 0 instead of reaching -20.
  global.collect = 30;
  player.scr_hurtplayer(source);
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(count<obj_pizzaloss>(), 0) << "toppings fly off only if points are left";
}

TEST_F(Hurt, SomeMomentsAreSafe) {
  const struct {
    const char* when;
    // The defaults describe a player on foot whom nothing protects, so a row names only what
    // differs from that. `safe` has no default and stands in each row.
    int state = states::normal;
    bool rides = false, cutscene = false, shield = false, hurted = false;
    int parrytimer = 0;
    bool safe;
  } cases[] = {
      {.when = "on foot", .safe = false},
      {.when = "on foot, in a cutscene", .cutscene = true, .safe = true},
      {.when = "on foot, with a shield", .shield = true, .safe = true},
      {.when = "on foot, still hurt", .hurted = true, .safe = true},
      {.when = "stuck in cheese, still hurt", .state = states::cheesepep, .hurted = true, .safe = false},
      {.when = "sliding on a wet floor", .state = states::slipnslide, .safe = true},
      {.when = "in a pose", .state = states::animation, .safe = false},
      {.when = "parrying", .state = states::backbreaker, .parrytimer = 5, .safe = true},
      {.when = "taunting too long", .state = states::backbreaker, .safe = false},
      {.when = "as a knight", .state = states::knightpep, .safe = true},
      {.when = "as a ghost", .state = states::ghost, .safe = true},
      {.when = "on the rat", .rides = true, .safe = false},
      {.when = "on the rat, in a pose", .state = states::animation, .rides = true, .safe = true},
      {.when = "on the rat, in a cutscene", .rides = true, .cutscene = true, .safe = true},
  };
  for (const auto& c : cases) {
    // All rows share one player. This clears the pose of the last hit, and the lines below then
    // set every field of the row, so that nothing is carried over.
    recover();
    player.state = c.state;
    player.isvavevar = c.rides;
    player.cutscene = c.cutscene;
    player.pizzashield = c.shield;
    player.hurted = c.hurted;
    player.parrytimer = c.parrytimer;
    // The damage counter grows from row to row, so a hit is told by its change and not by its
    // value.
    const int before = global.player_damage;
    player.scr_hurtplayer(source);
    EXPECT_EQ(global.player_damage == before, c.safe) << c.when;
    EXPECT_FALSE(player.pizzashield) << c.when << ": a hit should use the shield up";
  }
}

TEST_F(Hurt, EveryTenthHitIsCelebrated) {
  make<obj_tv>();
  // Goes one past ten, to show that the tip belongs to the tenth hit alone and does not stay on
  // for later ones.
  for (int hits = 1; hits <= 11; ++hits) {
    stage.run(1);
    recover();
    // Without this, the tip of hit 10 could still be there at hit 11 and pass for a new one.
    destroy_all<obj_transfotip>();
    player.scr_hurtplayer(source);
    EXPECT_EQ(exists<obj_transfotip>(), hits == 10) << hits;
  }
}

TEST_F(Hurt, InABossFightAHitCostsHealthAndNoPoints) {
  auto& fight = make<obj_bosscontroller>();
  fight.player_hp = 8;
  player.scr_hurtplayer(source);
  EXPECT_EQ(fight.player_hp, 7);
  EXPECT_EQ(global.collect, 1000);
  EXPECT_TRUE(global.bossplayerhurt);
}

TEST_F(Hurt, InABossFightHealthOnItsWayToThePlayerTakesTheBlow) {
  auto& fight = make<obj_bosscontroller>();
  fight.player_hp = 7;
  // The health effect is spent in place of the player's own health: he keeps his 7, and the effect
  // is gone.
  make<obj_hpeffect>(100, 100);
  player.scr_hurtplayer(source);
  EXPECT_EQ(fight.player_hp, 7);
  EXPECT_FALSE(exists<obj_hpeffect>());
}

TEST_F(Hurt, InHardModeAHitLowersTheHeatMeterByALevel) {
  make<obj_hardmode>();
  global.hardmode = true;
  const struct { int kills, left; } cases[] = {  // two kills raise the meter by a level
      {.kills = 5, .left = 2},   // from level 2 to the beginning of level 1
      {.kills = 2, .left = 0},   // from level 1 to level 0
      {.kills = 1, .left = -2},  // from level 0 to a level below it
  };
  // A hit goes to the beginning of the level below, not back by a fixed number of kills. With 5
  // kills he is in level 2, which begins at 4, and drops to 2; with 2 he drops to 0, and with 1 to
  // -2.
  for (const auto& [kills, left] : cases) {
    global.heatmeter_count = kills;
    stage.run(1);
    recover();
    player.scr_hurtplayer(source);
    EXPECT_EQ(global.heatmeter_count, left) << kills;
  }
}

TEST_F(Hurt, ThePlayerRecoversAndIsSafeForAWhile) {
  // Both spans are counted from the hit, so the second run below covers only the 50 frames between
  // them.
  constexpr int frames_of_pain = 100, frames_of_safety = 150;
  player.scr_hurtplayer(source);
  stage.run(frames_of_pain);
  // The state and the flag end at different times: at frame 100 he can act again but is still
  // spared, and at frame 150 he can be hurt once more.
  EXPECT_NE(player.state, states::hurt);
  EXPECT_TRUE(player.hurted);
  stage.run(frames_of_safety - frames_of_pain);
  EXPECT_FALSE(player.hurted);
}

}  // namespace
