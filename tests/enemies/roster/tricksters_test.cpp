// The ice cube, the pickle, the copy of the chef, and the pineapple

#include "enemies/roster/tricksters/clone.h"
#include "enemies/roster/tricksters/pickle.h"
#include "enemies/roster/tricksters/pineapple.h"
#include "enemies/roster/tricksters/pizzice.h"
#include "frame/solids.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Tricksters = Meetings;

TEST_F(Tricksters, AnIceCubeThrowsThreeVolleysOnTheBeatAndIsThenDizzy) {
  auto& cube = put<obj_pizzice>(200);
  run_until([&] { return cube.state == states::throw_; });
  player.x -= 400;  // out of the way of the shards
  constexpr int spins_up = 88, beat = 36;  // frames
  // The first volley takes 88 frames and the next two 36 each. `shot` counts down, and `left` is
  // read anew in each round, so every wait ends with exactly the next volley.
  for (int wait : {spins_up, beat, beat}) {
    const int left = cube.shot;
    EXPECT_EQ(run_until([&] { return cube.shot < left; }), wait);
  }
  // No frame runs after the third volley, so the dizziness has to begin together with it.
  EXPECT_EQ(cube.state, states::stun);
  run_until([&] { return cube.state == states::walk; });
  constexpr int rest = 180, counted_since_stun = 2;  // frames
  // At least 178 of the 180 frames must be left when it walks again.
  EXPECT_GE(cube.bombreset, rest - counted_since_stun) << "the cube should rest for three seconds";
  EXPECT_FALSE(exists<obj_pizzice_projectile>());
}

TEST_F(Tricksters, AnIceCubeDiesOfItsOwnShard) {
  put<obj_pizzice>(100).bombreset = 1000;  // does not attack meanwhile
  auto& shard = make<obj_pizzice_projectile>(player.x + 70, player.y + 30);
  shard.scale_x = shard.scale_y = -1;  // flies up to the left, at the player
  parry(shard);
  player.parry_lethal = false;  // only the shard may kill the cube
  run_until([] { return !exists<obj_pizzice>(); }, 40);
}

TEST_F(Tricksters, APickleFadesAppearsBesideThePlayerAndStrikes) {
  auto& pickle = put<obj_pickle>(180);
  run_until([&] { return pickle.attacking && !pickle.fade; });
  EXPECT_TRUE(pickle.invincible);
  constexpr double beside_player = 16;  // pixels
  // It was put 180 pixels away, so an exact 16 shows that it was set down beside him and did not
  // walk up.
  EXPECT_EQ(pickle.x, player.x + beside_player);
  run_until([&] { return player.state == states::hurt; }, 40);
  EXPECT_FALSE(pickle.invincible);
}

TEST_F(Tricksters, AnElitePickleBringsOneAssistantHoweverOftenItStrikes) {
  put_elite<obj_pickle>(180);
  stage.run(800);
  // The 800 frames leave time for several strikes; the elite and its one assistant make two.
  EXPECT_EQ(count<obj_pickle>(), 2);
}

TEST_F(Tricksters, APickleStaysWhereItWasWhenThePlayerCrawlsUnderARoof) {
  auto& pickle = put<obj_pickle>(180);
  // He has to crawl before the roof exists: it is made only 18 pixels above his y, where he could
  // not stand.
  stage.hold(Key::down).run(3);
  constexpr double head_of_crawler = 18;  // pixels above the player's y
  auto& roof = make<obj_solid>(player.x - 2 * cell, player.y - head_of_crawler);
  // Begins two cells to his left and is four wide, so it covers him evenly on both sides.
  roof.scale_x = 4;
  run_until([&] { return pickle.state == states::throw_; });
  EXPECT_GT(pickle.x, player.x + 150) << "the pickle should not have come to the player";
}

TEST_F(Tricksters, ACopyOfTheChefJumpsAWallAndPunches) {
  make<obj_solid>(player.x + 250, player.y + floor_below - cell);  // a step on the floor
  auto& clone = put<obj_vavazuzclone>(500);
  run_until([&] { return player.state == states::hurt; });
  // Checked in the very frame in which he is hurt: an earlier picture would mean that mere contact
  // had hurt him.
  EXPECT_GE(clone.picture(), clone.hits_from) << "its fist should have hurt the player";
}

TEST_F(Tricksters, APineappleHurtsNobodyWhileItPosesAndSendsBulletsBack) {
  auto& pineapple = put<obj_coolpineapple>(200);
  stage.run(5).tap(Key::taunt).run(5);
  ASSERT_EQ(pineapple.state, states::backbreaker);
  // While it poses there is no hitbox yet; the blow comes only after the parry.
  EXPECT_FALSE(exists<obj_forkhitbox>());
  auto& bullet = make<obj_shotgunbullet>(pineapple.x - 10, pineapple.y);
  pineapple.touch(bullet);
  // A negative speed sends the bullet back the way it came. `touch` is called directly, so the
  // result does not depend on the bullet's flight.
  EXPECT_LT(bullet.spd, 0);
  // Removed so that the hurt awaited below can come only from the pineapple.
  remove(bullet);
  EXPECT_EQ(pineapple.state, states::parry);
  run_until([&] { return player.state == states::hurt; });
}

}  // namespace
