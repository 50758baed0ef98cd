/*
 * Checks those who walk behind the player: toppins, the key, the janitor and the people of the
 * tower. The tests furnish a room, let the player pick them up by walking or standing near, then
 * enter again or reset the run. What was picked up must live on as a follower while its placed
 * original stays away, until the key is used or the run ends.
 */
#include "frame/utilities.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/toppins.h"
#include "player/core/who_is_played.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/level/cycle/little_level.h"

namespace {

struct Companions : LittleLevel {
  // Enters a room, and finds the key, the janitor and five toppins there.
  Room find_seven_followers() {
    std::vector<Placed> things{a<obj_key>(1000), a<obj_divovu>(1200)};
    // The place comes from the number of things already listed. Key and janitor are the first two,
    // so the boxes stand at 200, 300, 400, 500 and 600, all on the way to the janitor at 1200.
    for (const char* toppin : {"shroom", "cheese", "tomato", "sausage", "pineapple"})
      things.push_back(a<obj_pizzaboxunopen>(100 * things.size(), {{"content", concat("obj_pizzakin", toppin)}}));
    const Room room = furnish("finds", things);
    enter(room);
    stage.hold(Key::right).run(330).release();
    return room;
  }
};

TEST_F(Companions, FollowersComeAlongIntoEachRoomAndAreNotFoundTwice) {
  const Room room = find_seven_followers();
  ASSERT_EQ(count<Companion>(), 7);
  EXPECT_EQ(stage.find<obj_tv>().message, "YOU HAVE ALL TOPPINS!");
  enter(room);
  EXPECT_FALSE(exists<Pickup>());
  EXPECT_FALSE(exists<obj_divovu>());
  // The long stand gives the followers time to close up into their row before their places are
  // measured.
  stand_at(600, 200);
  EXPECT_EQ(count<Companion>(), 7);
  constexpr double length_of_row = 200;  // pixels, behind the player
  for (auto& follower : all<Companion>()) {
    EXPECT_GE(follower.x, player.x - length_of_row) << follower.own_kind().name;
    EXPECT_LE(follower.x, player.x) << follower.own_kind().name;
  }
}

TEST_F(Companions, FollowersTauntWithThePlayer) {
  find_seven_followers();
  stage.run(60).tap(Key::taunt).run(3);
  EXPECT_EQ(stage.find<obj_pizzakincheese>().sprite, spr_pizzakincheese_taunt);
  EXPECT_EQ(stage.find<obj_divovufollow>().sprite, spr_divovufollow_taunt);
  stage.run(40);
  EXPECT_EQ(stage.find<obj_pizzakincheese>().sprite, spr_pizzakincheese_idle);
  // Switches to the other character, the rider, whose taunt the followers must copy as well.
  scr_switchvavevar();
  stage.run(10).tap(Key::taunt).run(3);
  EXPECT_EQ(stage.find<obj_pizzakincheese>().sprite, spr_pizzakincheese_taunt) << "the rider taunts, too";
}

TEST_F(Companions, TheKeyFollowsUntilItIsUsedAndAllOthersUntilTheRunEnds) {
  find_seven_followers();
  // Using the key is imitated by clearing the flag. The key's follower notices it within one frame
  // and goes, which leaves 7 - 1 = 6.
  global.key_inv = false;
  stage.run(1);
  EXPECT_EQ(count<Companion>(), 6);
  EXPECT_FALSE(exists<obj_keyfollow>());
  scr_playerreset();
  EXPECT_EQ(count<Companion>(), 0);
  EXPECT_TRUE(global.followerlist.empty());
}

TEST_F(Companions, PeopleOfTheTowerWaitInTheLastEscapeAndJoinThePlayerOnce) {
  constexpr double gunslinger_x = 900, slime_x = 1500, joins_within = 300;
  const Room room = furnish("finds", {a<obj_vigilantefollower>(gunslinger_x), a<obj_zuraziexit>(slime_x)});
  enter(room);
  EXPECT_FALSE(exists<obj_exitfollowercollect>());
  global.panic = true;
  save().set("Game", "zurazi", true);
  enter(room);
  EXPECT_EQ(count<obj_exitfollowercollect>(), 1) << "a slime that was killed in this save cannot be rescued";
  // This is x = 610, ten pixels inside the distance of 300 at which the gunslinger joins, so he
  // comes along without being touched.
  stand_at(gunslinger_x - joins_within + 10);
  EXPECT_TRUE(global.vigiexitfollower);
  enter(room);
  EXPECT_EQ(count<obj_exitfollower>(), 1);
  EXPECT_FALSE(exists<obj_exitfollowercollect>());
}

TEST_F(Companions, PeopleOfTheTowerStopRunningOnlyWhereTheyStandStill) {
  global.panic = true;
  enter(furnish("finds", {a<obj_vigilantefollower>(300)}));
  stand_at(300, 150);
  const auto& gunslinger = stage.find<obj_exitfollower>();
  EXPECT_EQ(gunslinger.sprite, gunslinger.idlespr);
  // Lifting the player makes him fall with his `x` unchanged, so a follower that watched sideways
  // movement alone would wrongly stand idle.
  player.y -= 200;
  stage.run(15);
  EXPECT_EQ(gunslinger.sprite, gunslinger.walkspr) << "a straight fall is a movement, too";
}

}  // namespace
