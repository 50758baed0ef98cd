#include "enemies/roster/throwers/throwers.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/bombs.h"
#include "tests/player/moveset/plays.h"

namespace {

struct Bomb : testing::Test {
  Stage s{plain};
  obj_player1& player = s.run(3).player();
  obj_pizzagoblinbomb& bomb = make<obj_pizzagoblinbomb>(player.x + 80, player.y);
  void take() { s.play("right+slap?bombgrab none*20"); }
};

TEST_F(Bomb, CanBeThrownBackAtItsGoblin) {
  remove(bomb);
  auto& goblin = make(*kind_named("obj_pizzagoblin"), player.x + 300, player.y);
  goblin.scale_x = -1;
  while (!exists<obj_pizzagoblinbomb>()) s.run(1);
  s.play("none*30 right+slap?bombgrab none*20 slap");
  const double from = player.x;
  while (!exists<obj_canonexplosion>()) s.run(1);
  EXPECT_GT(s.find<obj_canonexplosion>().x, from + 200);
  EXPECT_EQ(s.run(5).player().state, states::normal);
}

TEST_F(Bomb, ExplodesInThePlayersHandsWhenItsFuseEnds) {
  take();
  s.play("left*60 jump*20 none*145");
  EXPECT_EQ(player.state, states::bombgrab);
  EXPECT_EQ(bomb.y, player.y - 55);
  EXPECT_EQ(s.run(8).player().state, states::hurt);
  s.play("none?normal");
}

TEST_F(Bomb, FliesStraightUpOrIsPutDownWhateverItsSpeedWas) {
  for (const char* keys : {"up+slap none*10", "down*2 none*8"}) {
    bomb.countdown = 125;
    player.x = bomb.x - 80;
    take();
    bomb.movespeed = 5;
    const double x = bomb.x;
    s.play(keys);
    EXPECT_EQ(bomb.x, x);
    EXPECT_EQ(bomb.y < player.y - 100, keys[0] == 'u');
    s.run(70);
  }
}

TEST(Blast, ThrowsThePlayerUntilSomethingStopsHim) {
  const TerrainText cellar{"####################", "#..................#", "#..................#",
                           "#..................#", "#..................#", "#..................#",
                           "#...P..............#", "####################"};
  for (const bool from_below : {false, true}) {
    Stage s(cellar);
    obj_player& player = s.run(3).player();
    const double x = player.x;
    // The player stands under both blocks.
    if (from_below) for (double beside : {x - 64, x}) make<obj_metalblock>(beside, 64);
    if (from_below) s.play("jump*4");
    make<obj_bombexplosion>(player.x - (from_below ? 0 : 30), player.y + (from_below ? 40 : 0));
    s.play(from_below ? "none?bombpepup none?Sjumpland" : "none?bombpepside none?bump");
    EXPECT_TRUE(player.scr_solid(player.x + !from_below * 8, player.y - from_below));
    EXPECT_FALSE(exists<obj_metalblock>());
    s.play("none?normal");
  }
}

TEST(Blast, ThatThrowsThePlayerIntoAWallStunsEveryEnemyInView) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  make<obj_solid>(player.x + 200, player.y - 100).scale_y = 6;
  make<obj_bombexplosion>(player.x - 30, player.y);
  auto& flyer = make<obj_pizzagoblin>(player.x - 200, player.y - 150);
  auto& tough = make<obj_pizzagoblin>(player.x - 250, player.y);
  auto& far_off = make<obj_pizzagoblin>(player.x + 900, player.y);
  tough.shakestun = false;
  s.play("none?bump");
  EXPECT_TRUE(flyer.stun);
  EXPECT_TRUE(tough.stun);
  EXPECT_FALSE(far_off.stun);
}

}  // namespace
