#include "bosses/floor/cards.h"
#include "bosses/floor/controller.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blows/spikes.h"
#include "player/core/hardmode.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Hurt : testing::Test {
  Stage stage{{"#..........#", "#..........#", "#..........#", "#..........#", "#..........#", "#..........#",
               "#..........#", "#..P.......#", "############"}, "farm"};
  obj_player1& player = stage.player();
  obj_spike& source = make<obj_spike>(player.x + 300, player.y);
  Hurt() { global.collect = 1000; }

  void recover() {
    player.hurted = false;
    player.state = states::normal;
    player.sprite = player.spr_idle;
  }
};

TEST_F(Hurt, AHitCostsPointsAndComboTimeOnce) {
  global.combotime = 60;
  player.xscale = -1;
  player.scr_hurtplayer(source);
  player.scr_hurtplayer(source);
  EXPECT_EQ(player.state, states::hurt);
  EXPECT_EQ(player.sprite, player.spr_hurtjump);  // the hit has turned the player round
  EXPECT_EQ(player.vsp, -14);
  EXPECT_EQ(global.collect, 950);
  EXPECT_EQ(global.combotime, 35);
  EXPECT_EQ(global.player_damage, 1);
  EXPECT_EQ(count<obj_pizzaloss>(), 10);
  EXPECT_EQ(first<obj_negativenumber>()->number, "-50");

  recover();
  global.collect = 30;
  player.scr_hurtplayer(source);
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(count<obj_pizzaloss>(), 10);
}

TEST_F(Hurt, SomeMomentsAreSafe) {
  struct Case {
    const char* when;
    std::function<void()> begin;
    bool safe;
  } const cases[] = {
      {"on foot", [] {}, false},
      {"sliding on a wet floor", [&] { player.state = states::slipnslide; }, true},
      {"in a pose", [&] { player.state = states::animation; }, false},
      {"parrying", [&] { player.state = states::backbreaker; player.parrytimer = 5; }, true},
      {"taunting too long", [&] { player.state = states::backbreaker; player.parrytimer = 0; }, false},
      {"as a knight", [&] { player.state = states::knightpep; }, true},
      {"in a cutscene", [&] { player.cutscene = true; }, true},
      {"as a ghost", [&] { player.cutscene = false; player.state = states::ghost; }, true},
      {"with a shield", [&] { player.pizzashield = true; }, true},
      {"with the shield used up", [&] { player.parrytimer = 0; }, false},
      {"stuck in cheese, still hurt", [&] { player.hurted = true; player.state = states::cheesepep; }, false},
      {"on the rat", [&] { player.isvavevar = true; }, false},
      {"on the rat, in a pose", [&] { player.state = states::animation; }, true},
      {"on the rat, in a cutscene", [&] { player.cutscene = true; }, true},
  };
  for (const Case& c : cases) {
    recover();
    c.begin();
    const int before = global.player_damage;
    player.scr_hurtplayer(source);
    EXPECT_EQ(global.player_damage == before, c.safe) << c.when;
  }
  EXPECT_FALSE(player.pizzashield);
}

TEST_F(Hurt, EveryTenthHitIsCelebrated) {
  make<obj_tv>();
  for (int hits = 1; hits <= 11; ++hits) {
    stage.run(1);
    recover();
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

  recover();
  make<obj_hpeffect>(100, 100);  // health on its way to the player takes the blow
  player.scr_hurtplayer(source);
  EXPECT_EQ(fight.player_hp, 7);
  EXPECT_FALSE(exists<obj_hpeffect>());
}

TEST_F(Hurt, InHardModeAHitLowersTheHeatMeterByALevel) {
  make<obj_hardmode>();
  global.hardmode = true;
  for (const auto& [kills, left] : {std::pair{5, 2}, {2, 0}, {1, -2}}) {
    global.heatmeter_count = kills;
    stage.run(1);
    recover();
    player.scr_hurtplayer(source);
    EXPECT_EQ(global.heatmeter_count, left) << kills;
  }
}

TEST_F(Hurt, ThePlayerRecoversAndIsSafeForAWhile) {
  player.scr_hurtplayer(source);
  stage.run(100);
  EXPECT_NE(player.state, states::hurt);
  EXPECT_TRUE(player.hurted);
  stage.run(50);
  EXPECT_FALSE(player.hurted);
}

}  // namespace
