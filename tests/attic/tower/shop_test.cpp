#include "attic/tower/shop.h"
#include "tests/level/cycle/hub/earn.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct OlderShop : testing::Test, SmallTower {};
constexpr int price = 12;  // toppins

TEST_F(OlderShop, HoldsItsDoorBackUntilTheSellerIsPaid) {
  const Room floor = lay("tower_old_shop", {{"obj_doorA", 288, 32},
                                            {"obj_bossdoor", 800, 96, {{"targetRoom", "boss_dizirozad"}}},
                                            {"obj_mrstickhub", 850, 46}});
  for (const int toppins : {price - 1, price}) {
    earn(toppins * dollars_a_toppin);
    visit(floor);
    EXPECT_FALSE(exists<obj_bossdoor>());
    s.play("right>845 none*10 up none*150");  // a seller who is paid flies off meanwhile
    EXPECT_EQ(exists<obj_bossdoor>(), toppins == price);
  }
  EXPECT_TRUE(saved.flag("w1radav", "unlocked"));
  visit(floor);
  EXPECT_TRUE(exists<obj_bossdoor>());
  EXPECT_FALSE(exists<obj_mrstickhub>());
}

}  // namespace
