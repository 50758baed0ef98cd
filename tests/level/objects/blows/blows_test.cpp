#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/spikes.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(Bullet, BreaksBlocksOnItsWayAndEndsAtAWall) {
  Stage s({"#............#", "#............#", "#..........P.#", "##############"});
  const obj_player& player = s.run(3).player();
  make<obj_destroyable>(200, player.y - 8);
  make<obj_shotgunbullet>(player.x, player.y).scale_x = -1;
  s.run(9);
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_TRUE(exists<obj_shotgunbullet>());
  s.run(4);
  EXPECT_FALSE(exists<obj_shotgunbullet>());
}

TEST(Spikes, HurtThePlayerButNotInABarrelAndFakeOnesStayBroken) {
  Visit s("traps");
  auto& fake = *nth<obj_spike>(1);
  const Id id = fake.id();
  s.stand_at(fake).player().state = states::barrel;
  s.run(1);
  EXPECT_EQ(s.player().state, states::bump);
  EXPECT_TRUE(fake.alive());
  EXPECT_FALSE(s.player().hurted);
  s.stand_at(fake).run(1);
  EXPECT_EQ(s.player().state, states::hurt);
  s.come_again();
  EXPECT_FALSE(find(id));
  EXPECT_EQ(count<obj_spike>(), 2);
}

TEST(Spikes, ThatFallHurtEvenInABarrel) {
  Visit s("traps");
  s.player().state = states::barrel;
  make<obj_movingspike>(s.player().x - 16, s.player().y);
  s.run(1);
  EXPECT_EQ(s.player().state, states::hurt);
}

}  // namespace
