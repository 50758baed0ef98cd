/*
 * Checks what a mine cart does without a rail under it: one that never had a rail reports a
 * complaint and stays, and one that has left its rail is replaced at its starting place.
 */
#include "level/objects/hazards/possessable.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ACartWithoutARailIsAFaultOfTheMapAndStandsStill) {
  // A Ref can tell afterwards whether this very cart still exists, which a plain reference could
  // not.
  const Ref<obj_minecart> cart = make<obj_minecart>(player.x + 200, player.y);
  const double start = cart->x;
  s.run(45);
  ASSERT_TRUE(cart) << "the cart should not be replaced by a new one";
  EXPECT_FALSE(cart->complaint().empty());
  EXPECT_EQ(cart->x, start);
}

TEST_F(InAHall, ACartThatLeavesItsRailComesBack) {
  const Ref<obj_minecart> cart = make<obj_minecart>(player.x + 200, player.y);
  const double start = cart->x;
  make<obj_minecart_rail>(start - 16, cart->y + 14);  // a piece of a cell, right under the cart
  s.run(5);
  EXPECT_EQ(cart->complaint(), "");
  cart->hsp = 12;
  s.run(40);
  EXPECT_FALSE(cart);
  ASSERT_EQ(count<obj_minecart>(), 1);
  EXPECT_EQ(s.find<obj_minecart>().x, start) << "the new cart should stand where the old one did";
}

}  // namespace
