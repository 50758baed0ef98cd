// Hazards that put the player into another state, in the practice room "messes" and on a stage.

#include "enemies/roster/chargers/pudding.h"
#include "enemies/roster/set_pieces/howler.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/hazards/animals.h"
#include "level/objects/hazards/haystack.h"
#include "level/objects/hazards/messes.h"
#include "level/objects/hazards/peel.h"
#include "level/objects/hazards/pranks.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/water.h"
#include "level/objects/piece.h"
#include "menus/achievements/achievements.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "transformations/priest.h"

namespace {

template <class T>
void lies_ahead(obj_player& player) {
  make<T>(player.x + 64, player.y + 14).scale_x = 8;
}
template <class T>
void lies_below(obj_player& player) {
  make<T>(player.x - 16, player.y + floor_below);
}
template <class T>
void falls_on(obj_player& player) {
  make<T>(player.x, player.y - 100);
}

TEST(Hazards, PutThePlayerIntoAStateAndReleaseHim) {
  expect_all({
      {.what = "sauce", .where = plain, .keys = "none", .seen = "fireass, speed 0, pose fireass",
       .begin = lies_below<obj_boilingsauce>},
      {.what = "sauce: the player slides on his seat", .where = plain, .keys = "right*20 right?ground none*2",
       .seen = "fireass, speed 5.75, pose fireassground", .begin = lies_below<obj_boilingsauce>},
      {.what = "sauce: the player gets up", .where = plain, .keys = "right*20 none?normal", .seen =
       "normal, speed 0, pose idle",
       .begin = lies_below<obj_boilingsauce>},
      {.what = "water: the player stands at once", .where = plain, .keys = "left*20 left?ground none",
       .seen = "normal, speed 0, pose idle", .begin = lies_below<obj_water>},
      {.what = "a wet floor, up to the wall", .where = plain, .keys = "right?slipnslide none?jump",
       .seen = "jump, speed 8, pose move, 14 up", .begin = lies_ahead<obj_wetfloor>},
      {.what = "sticky cheese: hardly a jump", .where = plain, .keys = "right>620 jump*12", .seen =
       "jump, speed 0, pose jump, 7 up",
       .begin = lies_ahead<obj_stickycheese>},
      {.what = "a blob", .where = plain, .keys = "none?cheesepep right*60", .seen =
       "cheesepep, speed 6, pose cheesepepwalk",
       .begin = falls_on<obj_cheeseblob>},
      {.what = "a rock", .where = plain, .keys = "none?stunned none?normal", .seen = "normal, speed 0, pose idle",
       .begin = falls_on<obj_noiserock>},
  });
}

TEST(Hazards, ABurningPlayerCanSteerOutFromUnderACeiling) {
  Stage s({"##########",
           "..........",
           "P.........",
           "##########"});
  make<obj_boilingsauce>(0, s.player().y + 30).scale_x = 10;
  s.hold(Key::right).run(60);
  EXPECT_GT(s.player().x, 200);
}

struct Messes : testing::Test {
  Stage s{room_named("messes")};
  obj_player1& player = s.run(30).player();
  static constexpr double on_floor = 498;
  static constexpr double half_a_haystack = 32;
  void put(double x, double y = on_floor) {
    player.x = x;
    player.y = y;
  }
  void put_at(const Instance& thing, double beside = 0) { put(middle(thing.box()).x + beside); }
  static int burning() {
    int found = 0;
    for (auto& hay : all<obj_haystack>()) found += hay.sprite == spr_haystackburning;
    return found;
  }
  // Counts how often the achievements get this notice while the keys are played.
  int reports(Notice type, const std::string& keys) {
    int times = 0;
    auto& queue = s.find<obj_achievementtracker>().notify_queue;
    s.play(keys, [&](auto&) {
      for (const notification& one : queue) times += one.type == type;
      queue.clear();
    });
    return times;
  }
};

TEST_F(Messes, BouncingOnSauceIsReportedOnce) {
  put(middle(s.find<obj_boilingsauce>().box()).x, 400);
  EXPECT_EQ(reports(Notice::burnt_by_sauce, "none*300"), 1);
  EXPECT_EQ(player.state, states::fireass);
}

TEST_F(Messes, AMatchLightsOneHaystackAndTheFireSpreads) {
  put_at(s.find<obj_noisehotair>(), -160);  // near enough for the prankster to drop his match
  for (int frame = 0; frame < 300 && burning() == 0; ++frame) s.run(1);
  EXPECT_EQ(burning(), 1);
  s.run(100);
  EXPECT_EQ(burning(), count<obj_haystack>());
  EXPECT_FALSE(exists<obj_noisehotair>());
}

TEST_F(Messes, BurningHayThrowsThePlayerUpAndBurnsOnTheNextVisitToo) {
  for (auto& hay : all<obj_haystack>()) hay.ignite();
  put(s.find<obj_haystack>().x + half_a_haystack, 200);
  s.play("none?fireass none*3");
  EXPECT_LT(player.vsp, -15);
  put(100);
  restart_room();
  s.run(1);
  EXPECT_EQ(burning(), count<obj_haystack>());
}

TEST_F(Messes, AShotAtItsRopeBringsAHaystackDown) {
  const int on_the_ground = count<obj_haystack>();
  auto& rope = s.find<obj_haystackrope>();
  make<obj_arcprojectile>(rope.x, rope.y).mask = spr_player_mask;
  s.run(80);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "vigilante3"));
  ASSERT_EQ(count<obj_haystack>(), on_the_ground + 1);
  EXPECT_TRUE(nth<obj_haystack>(on_the_ground)->grounded);
}

TEST_F(Messes, ALoneHaystackGoesOutAndDoesNotHurtACheesePlayer) {
  auto& hay = make<obj_haystack>(s.find<obj_haystackrope>().x, on_floor - 18);
  s.run(30);
  hay.ignite();
  put(hay.x + half_a_haystack, hay.y - floor_below);
  player.state = states::cheesepep;
  EXPECT_EQ(s.run(100).player().state, states::cheesepep);
  EXPECT_EQ(hay.sprite, spr_haystackburning);
  s.run(120);
  EXPECT_EQ(hay.sprite, spr_haystack);
}

TEST_F(Messes, AMatchThatMissesDisappears) {
  make<obj_noisematch>(100, 100);
  s.run(100);
  EXPECT_FALSE(exists<obj_noisematch>());
}

TEST_F(Messes, ThePranksterPushesHisRockOntoThePlayerAndLeaves) {
  put_at(s.find<obj_noiserock>(), -90);
  s.play("none?stunned none*120");
  EXPECT_FALSE(exists<obj_noisetrap_rock>());
}

TEST_F(Messes, ACheesedPlayerSticksToAWall) {
  constexpr int below_drip = 32;  // pixels from the machine's place
  put(s.find<obj_cheesemaker>().x + below_drip);
  const std::string to_the_wall = "right>1580 ";
  s.play("none?cheesepep " + to_the_wall + "right+jump?cheesepepstick none*20");
  EXPECT_FALSE(player.grounded);
  s.play("jump*2");
  EXPECT_EQ(player.movespeed, -2.75) << "the player should jump off the wall, to the left";
}

TEST_F(Messes, AShowerWashesCheeseOff) {
  constexpr int just_before = 38;  // pixels
  put(s.find<obj_cleaningwater>().x - just_before);
  player.state = states::cheesepep;
  s.play("right?normal");
  EXPECT_TRUE(player.touching<obj_cleaningwater>());
}

TEST_F(Messes, OnlyAStandingPriestPaysAndOnlyOnce) {
  const auto is_freed_by = [&](const Instance& priest) {
    put(priest.x, priest.y);
    player.state = states::cheesepep;
    s.run(1);
    return !player.is_transformed();
  };
  EXPECT_TRUE(is_freed_by(s.find<obj_priesthazard>()));
  EXPECT_EQ(global.collect, 0);
  auto& priest = make<obj_priest>(100, on_floor);
  EXPECT_TRUE(is_freed_by(priest));
  EXPECT_TRUE(is_freed_by(priest));
  EXPECT_EQ(global.collect, 500) << "a priest should pay once";
  s.run(300);
  EXPECT_FALSE(exists<obj_priestangel>());
  EXPECT_EQ(priest.sprite, spr_priest_idle);
}

TEST_F(Messes, TheDonkeyKicksThePlayerToTheSideBehindIt) {
  const auto& donkey = s.find<obj_donkey>();
  for (const int direction : {1, -1}) {
    put(donkey.x - 100 * direction);
    player.state = states::normal;
    s.play(direction == 1 ? "right?slipbanan none*30" : "left?slipbanan none*30");
    EXPECT_GT((donkey.x - player.x) * sign(donkey.scale_x), 200);
    constexpr int out_of_its_way = 380, until_it_kicks_again = 100;  // pixels, frames
    put_at(donkey, -out_of_its_way);
    s.run(until_it_kicks_again);
  }
}

TEST_F(Messes, APeelDoesNotPullThePlayerOutOfADoorway) {
  player.state = states::door;
  make<obj_slipnslide>(player.x, player.y).touch(player);
  EXPECT_EQ(player.state, states::door);
}

TEST_F(Messes, ASpiderComesFromTheNearerEdgeAndMendsTheWeb) {
  auto& web = s.find<obj_spiderweb>();
  put(web.x);
  s.play("jump?spiderweb none*20 jump+left*40");
  EXPECT_FALSE(web.active);
  EXPECT_GT(s.find<obj_spider>().x, web.x);
  s.run(300);
  EXPECT_TRUE(web.active);
  s.run(600);
  EXPECT_FALSE(exists<obj_spider>());
}

TEST_F(Messes, CrouchingInDirtCountsAfterTenSeconds) {
  put_at(s.find<obj_poodebris>());
  EXPECT_EQ(reports(Notice::crouched_in_dirt, "down*400 none*5 down*590"), 0) << "standing up should begin it anew";
  EXPECT_EQ(reports(Notice::crouched_in_dirt, "down*20"), 1);
}

TEST_F(Messes, RisingSauceLeavesOneLayerAtEachHeight) {
  s.run(100);
  EXPECT_EQ(count<obj_boilingsauce>(), 2);
  global.panic = true;
  global.fill = 100000;
  s.run(1400);
  const double in_the_pit = middle(s.find<obj_risingboilingsauce>().box()).x;
  for (int y = 10; y < 600; y += 4) ASSERT_TRUE(first_at<obj_boilingsauce>(in_the_pit, y)) << y;
  const int layers = count<obj_boilingsauce>();
  s.run(100);
  EXPECT_EQ(count<obj_boilingsauce>(), layers);
  EXPECT_LT(layers, 40);
}

}  // namespace
