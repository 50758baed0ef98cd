/*
 * Visits a shop with 11 and then 12 toppins' worth of money and checks that the door appears only
 * after the full price is paid, and stays.
 */
#include "attic/tower/shop.h"

#include "tests/level/cycle/hub/earn.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct OlderShop : testing::Test, SmallTower {};

TEST_F(OlderShop, HoldsItsDoorBackUntilTheSellerIsPaid) {
  constexpr double door_x = 800, middle_of_door = door_x + 45;
  const Room floor = lay("tower_old_shop", {door_a,
                                            {"obj_bossdoor", door_x, 96, {{"targetRoom", "boss_dizirozad"}}},
                                            {"obj_mrstickhub", door_x + 50, 46}});
  constexpr int price = 12;  // toppins
  for (const int toppins : {price - 1, price}) {
    earn(toppins * dollars_a_toppin);
    visit(floor);
    // Even with enough money the door is missing at first; it takes the visit to the seller.
    EXPECT_FALSE(exists<obj_bossdoor>());
    s.play(concat("right>", middle_of_door, " none*10 up none*150"));  // a seller who is paid flies off meanwhile
    EXPECT_EQ(exists<obj_bossdoor>(), toppins == price);
  }
  // The saved flag is what lets the next visit begin with the door and without the seller.
  EXPECT_TRUE(saved.flag("w1radav", "unlocked"));
  visit(floor);
  EXPECT_TRUE(exists<obj_bossdoor>());
  EXPECT_FALSE(exists<obj_mrstickhub>());
}

}  // namespace
