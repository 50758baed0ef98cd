/*
 * Plays the sale of a boss door, from the first meeting with the seller to the fight behind the
 * bought door, and checks the notices and sums that go with it. Money is earned as toppins in the
 * save, before or between visits. A purchase needs its steps in order: enter the floor, walk to
 * the spot, wait for the seller unless he is there already, then press up.
 */
#include "level/cycle/hub/seller.h"

#include "level/cycle/hub/notice.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "tests/level/cycle/hub/earn.h"
#include "tests/level/cycle/small_tower.h"

namespace {

// A floor on which the door to a boss is for sale
struct Shop : testing::Test, SmallTower {
  // The same sum as "maxscore" in the floor below, so the two have to be changed together.
  static constexpr int price = 100;
  const Room fight = lay("boss_dizirozad", {door_a});
  const Room floor = lay("tower_shop", {door_a,
                                        {.kind = "obj_radav_forsale", .x = 800, .above_floor = 96,
                                         .fields = {{"maxscore", "100"}, {"targetRoom", "boss_dizirozad"}}}});

  void walk_to_spot() { s.play("right>845 none*10"); }  // the middle of the door, also while it is not there yet
  void meet_seller() {
    walk_to_spot();
    s.play("none*100");  // the seller flies in
  }
  void ask_for_door() { s.play("up none"); }
};

TEST_F(Shop, TheSellerComesWithThePlayerAndRefusesTooLittleMoney) {
  earn(price - dollars_a_toppin);
  visit(floor);
  EXPECT_FALSE(exists<obj_radav>());
  meet_seller();
  ask_for_door();
  EXPECT_EQ(s.find<obj_radav>().sprite, spr_radav_refuse);
  EXPECT_FALSE(saved.has("w1radav", "unlocked"));
}

TEST_F(Shop, TheSellerIsPaidOnceAndHisDoorFallsIntoItsPlace) {
  visit(floor);
  meet_seller();
  earn(price);
  visit(floor);
  EXPECT_TRUE(exists<obj_radav>()) << "the seller should wait for a player who has met him";
  EXPECT_TRUE(exists<obj_mrsticknotification>());
  walk_to_spot();
  ask_for_door();
  s.play("up none*10 up none");  // tries to enter
  EXPECT_EQ(s.player().state, states::normal) << "a falling door should let nobody in";
  EXPECT_EQ(count<obj_bossdoor>(), 1);
  // 100 earned less 100 paid: the further presses of up have bought nothing more.
  EXPECT_EQ(global.pigtotal - global.pigreduction, 0);
}

TEST_F(Shop, NobodyTellsAPlayerOfHisMoneyBehindATitleCard) {
  earn(price);
  visit(floor);
  // Without the notice, the missing tip at the end would prove nothing about the title card.
  ASSERT_TRUE(exists<obj_mrsticknotification>());
  make<obj_titlecard>();
  constexpr int until_the_notice_comes = 150;  // frames
  s.run(until_the_notice_comes);
  EXPECT_FALSE(exists<obj_transfotip>());
}

TEST_F(Shop, ATipAboutMoneyStaysWhenThePlayerLeavesTheRoom) {
  earn(price);
  visit(floor);
  s.play("none*170");  // the notice comes after 150 frames
  ASSERT_TRUE(exists<obj_transfotip>());
  visit(fight);
  EXPECT_FALSE(s.find<obj_transfotip>().fadeout);
}

TEST_F(Shop, ABoughtDoorLeadsToTheFight) {
  earn(price);
  visit(floor);
  meet_seller();
  ask_for_door();
  // On this visit the seller is gone, and the door has to be there because of the save.
  visit(floor);
  EXPECT_FALSE(exists<obj_radav>());
  // Set beforehand, so that the check at the end can tell that entering the fight clears it.
  global.bossintro = true;
  walk_to_spot();
  s.play("up none@boss_dizirozad none?normal");
  EXPECT_EQ(global.leveltosave, "b_dizirozad");
  EXPECT_EQ(global.leveltorestart, fight);
  EXPECT_EQ(s.player().backtohubroom, floor);
  EXPECT_FALSE(global.bossintro) << "another boss's intro should not count";
}

TEST_F(Shop, ADoorsPriceDoesNotDependOnTheSavedOne) {
  const int earned = 300, first_door = 100, second_door = 150;
  earn(earned);
  saved.set("w1radav", "reduction", 120);
  saved.set("w2radav", "reduction", 1);
  // 300 - 100 - 150 = 50. Taking off the saved 120 and 1 instead would leave 179.
  EXPECT_EQ(spare_money(), earned - first_door - second_door);
}

TEST_F(Shop, MoneyDoesNotGoBelowZero) {
  earn(price - dollars_a_toppin);
  saved.set("w1radav", "reduction", price);
  // 90 earned less 100 paid would be -10.
  EXPECT_EQ(spare_money(), 0);
}

}  // namespace
