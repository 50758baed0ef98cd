#include "attic/tower/shop.h"
#include "frame/utilities.h"
#include "level/cycle/hub/money.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct OlderShop : testing::Test, SmallTower {};
constexpr int price = 12;  // toppins
constexpr int toppins_a_level = 5;

TEST_F(OlderShop, HoldsItsDoorBackUntilTheSellerIsPaid) {
  const Room floor = lay("tower_old_shop", {{"obj_doorA", 288, 32},
                                            {"obj_bossdoor", 800, 96, {{"targetRoom", "boss_dizirozad"}}},
                                            {"obj_mrstickhub", 850, 46}});
  for (const int toppins : {price - 1, price}) {
    for (int i = 0; i < toppins; ++i) {
      const auto& level = tower_levels[i / toppins_a_level];
      saved.set("Toppin", concat(level, i % toppins_a_level + 1), 1);
    }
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
