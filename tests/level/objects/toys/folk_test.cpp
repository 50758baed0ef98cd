// People and animals, in the practice rooms "folk" and "rides_b"

#include "enemies/roster/walkers/slime.h"
#include "frame/notifications.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/toys/cow.h"
#include "level/objects/toys/farmers.h"
#include "level/objects/toys/pigs.h"
#include "level/objects/toys/war_rider.h"
#include "level/objects/toys/warriors.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "transformations/hen.h"

namespace {

// The player fetches the hen, and walks up to the cow.
struct Cow : testing::Test {
  Visit v{"folk"};
  const obj_cow& cow = v.find<obj_cow>();
  Cow() { v.stand_at(v.find<obj_duva>()).play("none?duva right*90"); }
};

TEST_F(Cow, StandsInTheWay) { EXPECT_LT(v.player().x, cow.x - 40); }

TEST_F(Cow, RunsThroughBlocksAndEnemiesOnceTheHenHasPeckedIt) {
  constexpr int behind_blocks = 1400;  // x
  make<obj_cheeseslime>(behind_blocks, Visit::standing);
  v.play("slap none*90");  // the hen pecks, and the cow runs past the slime
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_EQ(global.enemykilled, 1);
  v.run(300);
  EXPECT_EQ(cow.facing(), -1) << "a wall should turn the cow";
}

TEST(Folk, FarmersAndWarriorsFollowThePlayerAndAreNotFoundTwice) {
  Visit v("folk");
  const std::string past_all_of_them = "right>2300 none*40";
  v.stand_at(v.find<obj_farmerpeasanto>()).play(past_all_of_them);
  v.come_again();
  EXPECT_EQ(global.hasfarmer, (std::array{true, true, true}));
  EXPECT_EQ(count<obj_farmer1follow>(), 3);
  EXPECT_EQ(count<obj_toppinwarrior>(), 5);
  EXPECT_FALSE(exists<obj_farmerparent>());
  EXPECT_FALSE(exists<obj_toppinwarriorbutton>());
}

TEST(Folk, TheRatMissileFindsTheNearestEnemy) {
  Visit v("folk");
  const auto& rider = v.find<obj_vavevar_war>();
  Ref<obj_cheeseslime> farther = v.find<obj_cheeseslime>();
  Ref<obj_cheeseslime> nearer = make<obj_cheeseslime>(rider.x + 150, Visit::standing);
  farther->movespeed = nearer->movespeed = 0;
  v.stand_at(rider).player().x = rider.x - 200;  // so near that he fires
  v.run(150);  // until the missile has struck, and the recoil has thrown him out
  EXPECT_FALSE(nearer.exists());
  EXPECT_TRUE(farther.exists());
  EXPECT_FALSE(exists<obj_vavevar_warmissile>());
  EXPECT_FALSE(exists<obj_vavevar_war>());
  EXPECT_EQ(global.enemykilled, 1);
}

TEST(Folk, APigPosesForEveryTauntAndCountsOnce) {
  Visit v("rides_b");
  const auto& pig = v.find<obj_pigcitizen>();
  remove(v.find<Listener>());  // the game's own, which would take the notifications
  const auto& heard = make<Listener>().notify_queue;
  for (int taunts = 0; taunts < 2; ++taunts) {
    v.stand_at(pig, -60).play("taunt none*3");
    EXPECT_EQ(pig.sprite, spr_pigcitizen_male_pose);
    EXPECT_TRUE(global.saveroom.holds(pig.id()));
    v.play("none?normal none*2");
    EXPECT_EQ(pig.sprite, spr_pigcitizen_male_walk);
  }
  const auto counts_pig = [&pig](const notification& news) {
    return news.type == Notice::pig_posed && news.has_at(1, pig);
  };
  EXPECT_EQ(std::ranges::count_if(heard, counts_pig), 1);
}

}  // namespace
