#include "enemies/roster/throwers/throwers.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/bombs.h"
#include "tests/player/moveset/plays.h"

namespace {

struct Bomb : testing::Test {
  Stage s{plain};
  obj_player1& player = s.run(3).player();
  obj_pizzagoblinbomb& bomb = make<obj_pizzagoblinbomb>(player.x + 80, player.y);
  void take() { s.play("right+slap?bombgrab none*20"); }

  template <class T>
  void wait_for() {
    for (int frame = 0; frame < 600 && !exists<T>(); ++frame) s.run(1);
    ASSERT_TRUE(exists<T>());
  }
};

TEST_F(Bomb, CanBeThrownBackAtItsGoblin) {
  remove(bomb);
  auto& goblin = make(*kind_named("obj_pizzagoblin"), player.x + 300, player.y);
  goblin.scale_x = -1;
  wait_for<obj_pizzagoblinbomb>();
  s.play("none*30 right+slap?bombgrab none*20 slap");
  const double from = player.x;
  wait_for<obj_canonexplosion>();
  EXPECT_GT(s.find<obj_canonexplosion>().x, from + 200);
  EXPECT_EQ(s.run(5).player().state, states::normal);
}

TEST_F(Bomb, ExplodesInThePlayersHandsWhenItsFuseEnds) {
  take();
  s.play("left*60 jump*20 none*145");  // nearly to the end of the fuse
  EXPECT_EQ(player.state, states::bombgrab);
  EXPECT_EQ(bomb.y, player.y - 55);
  EXPECT_EQ(s.run(8).player().state, states::hurt);
  s.play("none?normal");
}

TEST_F(Bomb, FliesStraightUpWhateverItsSpeedWas) {
  take();
  bomb.movespeed = 5;  // left over from its way here
  const double x = bomb.x;
  s.play("up+slap none*10");
  EXPECT_EQ(bomb.x, x);
  EXPECT_LT(bomb.y, player.y - 100);
}

TEST_F(Bomb, CanBePutDownWhateverItsSpeedWas) {
  take();
  bomb.movespeed = 5;  // left over from its way here
  const double x = bomb.x;
  s.play("down*2 none*8");
  EXPECT_EQ(bomb.x, x);
  EXPECT_GE(bomb.y, player.y - 100);
}

const TerrainText cellar{"####################", "#..................#", "#..................#",
                         "#..................#", "#..................#", "#..................#",
                         "#...P..............#", "####################"};

TEST(Blast, ThrowsThePlayerIntoTheNextWall) {
  Stage s(cellar);
  obj_player& player = s.run(3).player();
  make<obj_bombexplosion>(player.x - 30, player.y);
  s.play("none?bombpepside none?bump");
  EXPECT_TRUE(player.scr_solid(player.x + 8, player.y));
  s.play("none?normal");
}

TEST(Blast, FromBelowThrowsThePlayerThroughMetalToTheCeiling) {
  Stage s(cellar);
  obj_player& player = s.run(3).player();
  for (const double left : {-64, 0}) make<obj_metalblock>(player.x + left, 64);  // the player is under both
  s.play("jump*4");
  make<obj_bombexplosion>(player.x, player.y + 40);
  s.play("none?bombpepup none?Sjumpland");
  EXPECT_TRUE(player.scr_solid(player.x, player.y - 1));
  EXPECT_FALSE(exists<obj_metalblock>());
  s.play("none?normal");
}

TEST(Blast, EndsAtTheShutSideOfAOneWayBlock) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  make<obj_onewaybigblock>(player.x + 200, player.box().bottom - 63);
  make<obj_bombexplosion>(player.x - 30, player.y);
  EXPECT_EQ(s.play("none?bombpepside none*90").player().state, states::normal);
  EXPECT_TRUE(exists<obj_onewaybigblock>());
}

TEST(Blast, ThatThrowsThePlayerIntoAWallStunsEveryEnemyInView) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  make<obj_solid>(player.x + 200, player.y - 100).scale_y = 6;
  make<obj_bombexplosion>(player.x - 30, player.y);
  auto& in_the_air = make<obj_pizzagoblin>(player.x - 200, player.y - 150);
  auto& unshaken = make<obj_pizzagoblin>(player.x - 250, player.y);
  auto& far_off = make<obj_pizzagoblin>(player.x + 900, player.y);
  unshaken.shakestun = false;  // protects it from other shocks, not from this one
  s.play("none?bump");
  EXPECT_TRUE(in_the_air.stun);
  EXPECT_TRUE(unshaken.stun);
  EXPECT_FALSE(far_off.stun);
}

}  // namespace
