/*
 * Checks that a cart without a rail complains but stays, while one that runs off its rail is
 * replaced by a new one at its first place.
 */
#include "transformations/possessable.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ACartOffItsRailStandsStillAndOneThatLeavesItComesBack) {
  // A Ref can be asked later whether its cart still exists, which the checks below depend on.
  const Ref<obj_minecart> stray = make<obj_minecart>(player.x - 300, player.y);
  const Ref<obj_minecart> cart = make<obj_minecart>(player.x + 200, player.y);
  const double cart_x = cart->x;
  make<obj_minecart_rail>(cart_x - 16, cart->y + 14);  // a piece of a cell, right under the cart
  s.run(5);
  EXPECT_TRUE(cart->complaint().empty());
  EXPECT_FALSE(stray->complaint().empty());
  // At 12 pixels a frame it leaves the single piece of rail within a few frames.
  cart->hsp = 12;
  s.run(40);
  EXPECT_TRUE(stray);
  EXPECT_FALSE(cart);
  ASSERT_EQ(count<obj_minecart>(), 2);
  for (const auto& each : all<obj_minecart>()) {
    const double place = stray == each ? player.x - 300 : cart_x;
    EXPECT_EQ(each.x, place) << "the new cart should stand where the old one did";
  }
}

}  // namespace
