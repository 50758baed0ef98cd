/*
 * Sets off explosions next to a player in a hall and follows his states until the throw ends at a
 * wall, a ceiling or a block. Each test lets the stage run for three frames before it uses the
 * player's place to arrange the rest.
 */
#include "enemies/roster/throwers/throwers.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/blasts.h"
#include "tests/transformations/in_a_hall.h"

namespace {

// The blast lies 30 pixels to his left, so it throws him to the right, where the tests expect the
// wall.
void explode_behind(const obj_player& player) { make<obj_bombexplosion>(player.x - 30, player.y); }

TEST(Blast, ThrowsThePlayerIntoTheNextWall) {
  Stage s(hall_of(20, 8));
  obj_player& player = s.run(3).player();
  explode_behind(player);
  s.play("none?bombpepside none?bump");
  EXPECT_TRUE(player.scr_solid(player.x + 8, player.y));
  s.play("none?normal");
}

TEST(Blast, FromBelowThrowsThePlayerThroughMetalToTheCeiling) {
  Stage s(hall_of(20, 8));
  obj_player& player = s.run(3).player();
  for (const double left : {-64, 0}) make<obj_metalblock>(player.x + left, 64);  // the player is under both
  s.play("jump*4");
  // From 40 pixels below, the blast throws him up instead of sideways.
  make<obj_bombexplosion>(player.x, player.y + 40);
  s.play("none?bombpepup none?Sjumpland");
  EXPECT_TRUE(player.scr_solid(player.x, player.y - 1));
  EXPECT_FALSE(exists<obj_metalblock>());
  s.play("none?normal");
}

TEST(Blast, EndsAtTheShutSideOfAOneWayBlock) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  // One below the bottom of his box is the floor, and the block is two cells high, so its top lies
  // 64 pixels above that.
  make<obj_onewaybigblock>(player.x + 200, player.box().bottom + 1 - 2 * cell);  // stands on the floor
  explode_behind(player);
  EXPECT_EQ(s.play("none?bombpepside none*90").player().state, states::normal);
  EXPECT_TRUE(exists<obj_onewaybigblock>());
}

TEST(Blast, ThatThrowsThePlayerIntoAWallStunsEveryEnemyInView) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  // Six cells make 192 pixels, from 100 above his place to 92 below, so he cannot miss the wall.
  make<obj_solid>(player.x + 200, player.y - 100).scale_y = 6;
  explode_behind(player);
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
