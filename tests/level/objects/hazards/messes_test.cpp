// Hazards that put the player into another state, in the practice room "messes" and on a stage.

#include "global.h"
#include "level/objects/hazards/donkey.h"
#include "level/objects/hazards/messes.h"
#include "level/objects/hazards/peel.h"
#include "level/objects/hazards/pranks.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/hazards/spider_web.h"
#include "level/objects/movers/water.h"
#include "sprites.h"
#include "tests/level/objects/hazards/messes_room.h"
#include "tests/player/moveset/plays.h"
#include "transformations/priest.h"

namespace {

// Helpers for the rows below: they make a hazard at a place that depends on where the player
// stands. Here it starts 64 pixels to his right and is stretched to eight times its width, so that
// he stays on it for a while.
template <class T>
void lies_ahead(obj_player& player) { make<T>(player.x + 64, player.y + 14).scale_x = 8; }
template <class T>
void lies_below(obj_player& player) { make<T>(player.x - 16, player.y + floor_below); }
// Starts 100 pixels above him, so the row has to wait for the thing to come down.
template <class T>
void falls_on(obj_player& player) { make<T>(player.x, player.y - 100); }

// `seen` is what comes of the player: his state, speed and pose, and how high he is (plays.h).
TEST(Hazards, PutThePlayerIntoAStateAndReleaseHim) {
  // A key followed by a question mark is held until the player is in the state named after it, so
  // the rows need not know how many frames a fall or a slide takes.
  expect_all({
      {.what = "sauce", .keys = "none", .seen = "fireass, speed 0, pose fireass",
       .begin = lies_below<obj_boilingsauce>},
      {.what = "sauce: the player slides on his seat", .keys = "right*20 right?ground none*2",
       .seen = "fireass, speed 5.75, pose fireassground", .begin = lies_below<obj_boilingsauce>},
      {.what = "sauce: the player gets up", .keys = "right*20 none?normal",
       .seen = "normal, speed 0, pose idle", .begin = lies_below<obj_boilingsauce>},
      {.what = "water: the player stands at once", .keys = "left*20 left?ground none",
       .seen = "normal, speed 0, pose idle", .begin = lies_below<obj_water>},
      {.what = "a wet floor, up to the wall", .keys = "right?slipnslide none?jump",
       .seen = "jump, speed 8, pose move, 14 up", .begin = lies_ahead<obj_wetfloor>},
      {.what = "sticky cheese: hardly a jump", .keys = "right>620 jump*12",
       .seen = "jump, speed 0, pose jump, 7 up", .begin = lies_ahead<obj_stickycheese>},
      {.what = "a blob", .keys = "none?cheesepep right*60",
       .seen = "cheesepep, speed 6, pose cheesepepwalk", .begin = falls_on<obj_cheeseblob>},
      {.what = "a rock", .keys = "none?stunned none?normal", .seen = "normal, speed 0, pose idle",
       .begin = falls_on<obj_noiserock>},
  });
}

TEST_F(Messes, ThePranksterPushesHisRockOntoThePlayerAndLeaves) {
  put_at(s.find<obj_noiserock>(), -90);
  // The wait after the hit gives the prankster time to leave.
  s.play("none?stunned none*120");
  EXPECT_FALSE(exists<obj_noisetrap_rock>());
}

TEST_F(Messes, ACheesedPlayerSticksToAWall) {
  constexpr int below_drip = 32;  // pixels from the machine's place
  put(s.find<obj_cheesemaker>().x + below_drip);
  const std::string close_to_wall = "right>1580 ";
  s.play("none?cheesepep " + close_to_wall + "right+jump?cheesepepstick none*20");
  // After 20 frames without a key he would have fallen to the floor if he did not stick.
  EXPECT_FALSE(player.grounded);
  s.play("jump*2");
  EXPECT_EQ(player.movespeed, -2.75) << "the player should jump off the wall, to the left";
}

TEST_F(Messes, AShowerWashesCheeseOff) {
  constexpr int just_before = 38;  // pixels
  put(s.find<obj_cleaningwater>().x - just_before);
  player.state = states::cheesepep;
  s.play("right?normal");
  // Shows that it was the water that ended the state, since he still stands in it when he turns
  // normal.
  EXPECT_TRUE(player.touching<obj_cleaningwater>());
}

TEST_F(Messes, OnlyAStandingPriestPaysAndOnlyOnce) {
  // Puts the player on the priest, covers him in cheese again and gives the priest one frame to
  // act. It can thus be asked several times of the same priest.
  const auto is_freed_by = [&](const Instance& priest) {
    put(priest.x, priest.y);
    player.state = states::cheesepep;
    s.run(1);
    return !player.is_transformed();
  };
  EXPECT_TRUE(is_freed_by(s.find<obj_priesthazard>()));
  // The priest of the hazard has freed him without paying, so the 500 points below come from the
  // other one alone.
  EXPECT_EQ(global.collect, 0);
  auto& priest = make<obj_priest>(100, on_floor);
  EXPECT_TRUE(is_freed_by(priest));
  EXPECT_TRUE(is_freed_by(priest));
  EXPECT_EQ(global.collect, 500) << "a priest should pay once";
  // Long enough for the angel to vanish and for the priest to return to his idle pose.
  s.run(300);
  EXPECT_FALSE(exists<obj_priestangel>());
  EXPECT_EQ(priest.sprite, spr_priest_idle);
}

TEST_F(Messes, TheDonkeyKicksThePlayerToTheSideBehindIt) {
  const auto& donkey = s.find<obj_donkey>();
  // He walks up to the donkey once from the left and once from the right; he should land on the
  // same side both times.
  struct { double from; const char* keys; } const cases[] = {{-100, "right?slipbanan none*30"},
                                                             {100, "left?slipbanan none*30"}};
  for (const auto& row : cases) {
    SCOPED_TRACE(row.keys);
    put(donkey.x + row.from);
    player.state = states::normal;
    s.play(row.keys);
    // Positive when the player is behind the donkey. If it faces right with scale_x 1 and he is
    // 300 pixels to its left, this gives 300; to its right the result would be negative.
    const double pixels_behind_it = (donkey.x - player.x) * sign(donkey.scale_x);
    EXPECT_GT(pixels_behind_it, 200);
    constexpr int out_of_its_way = 380, until_it_kicks_again = 100;  // pixels, frames
    // Keeps him away from the donkey between the rows, or the next one could begin before it is
    // able to kick.
    put_at(donkey, -out_of_its_way);
    s.run(until_it_kicks_again);
  }
}

TEST_F(Messes, APeelDoesNotPullThePlayerOutOfADoorway) {
  player.state = states::door;
  // Calls touch() directly, so that no frame of play can take him out of the doorway first.
  make<obj_slipnslide>(player.x, player.y).touch(player);
  EXPECT_EQ(player.state, states::door);
}

TEST_F(Messes, ASpiderComesFromTheNearerEdgeAndMendsTheWeb) {
  auto& web = s.find<obj_spiderweb>();
  put(web.x);
  // He jumps into the web, hangs there for 20 frames and then tears himself loose, which leaves
  // the web inactive until the spider has mended it.
  s.play("jump?spiderweb none*20 jump+left*40");
  EXPECT_FALSE(web.active);
  // A spider to the right of the web has come in from the right edge.
  EXPECT_GT(s.find<obj_spider>().x, web.x);
  s.run(300);
  EXPECT_TRUE(web.active);
  s.run(600);
  EXPECT_FALSE(exists<obj_spider>());
}

TEST_F(Messes, CrouchingInDirtCountsAfterTenSeconds) {
  put_at(s.find<obj_poodebris>());
  // The two stretches add up to 990 frames, but neither reaches 600, which is ten seconds at 60
  // frames a second.
  EXPECT_EQ(count_reports(Notice::crouched_in_dirt, "down*400 none*5 down*590"), 0) << "standing up should restart it";
  // Goes on from the 590 frames above without a break: 590 + 20 = 610, so the limit is passed
  // once.
  EXPECT_EQ(count_reports(Notice::crouched_in_dirt, "down*20"), 1);
}

}  // namespace
