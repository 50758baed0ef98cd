/*
 * Follows a bullet through a block to a wall, and puts the player on spikes in the room "traps",
 * with and without a barrel. It shows what a barrel protects from: standing spikes, but not
 * falling ones.
 */
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/spikes.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(Bullet, BreaksBlocksOnItsWayAndEndsAtAWall) {
  Stage s({"#............#", "#............#", "#..........P.#", "##############"});
  const obj_player& player = s.run(3).player();
  make<obj_destroyable>(200, player.y - 8);
  // The negative scale sends it left, towards the block and the wall behind it.
  make<obj_shotgunbullet>(player.x, player.y).scale_x = -1;
  s.run(9);  // to the block
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_TRUE(exists<obj_shotgunbullet>());
  s.run(4);  // to the wall
  EXPECT_FALSE(exists<obj_shotgunbullet>());
}

struct Spikes : testing::Test {
  Visit s{"traps"};
};

TEST_F(Spikes, HurtThePlayerButNotInABarrel) {
  const auto& spike = s.find<obj_spike>();
  obj_player& player = s.player();
  // The unhurt case must come last: hurted is then false before the touch, and the check after the
  // loop shows that the spike did not set it.
  for (const bool was_just_hurt : {true, false}) {
    s.stand_at(spike);
    player.state = states::barrel;
    player.hurted = was_just_hurt;
    s.run(1);
    EXPECT_EQ(player.state, states::bump) << (was_just_hurt ? "right after a hit" : "unhurt");
  }
  EXPECT_FALSE(player.hurted);
  // The first touch cost him the barrel, so the same spike hurts him now.
  s.stand_at(spike).run(1);
  EXPECT_EQ(player.state, states::hurt);
}

TEST_F(Spikes, BreakForGoodIfTheyAreFake) {
  const obj_spike* fake = nullptr;
  for (const auto& spike : all<obj_spike>())
    if (spike.fake) fake = &spike;
  ASSERT_TRUE(fake);
  // Copied before the spike breaks, since the pointer is of no use after that.
  const Id id = fake->id();
  const int others = count<obj_spike>() - 1;
  s.stand_at(*fake).run(1);
  EXPECT_EQ(s.player().state, states::hurt);
  s.come_again();
  EXPECT_FALSE(find(id));
  EXPECT_EQ(count<obj_spike>(), others);
}

TEST_F(Spikes, ThatFallHurtEvenInABarrel) {
  s.player().state = states::barrel;
  make<obj_movingspike>(s.player().x - 16, s.player().y);
  s.run(1);
  EXPECT_EQ(s.player().state, states::hurt);
}

}  // namespace
