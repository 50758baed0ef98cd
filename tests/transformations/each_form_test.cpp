// Details of single forms that their practice rooms do not show (tests/rooms/form_rooms_test.cpp)

#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "presentation/music.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"
#include "transformations/balloon.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/hen.h"
#include "transformations/jetpack.h"
#include "transformations/knight.h"
#include "transformations/metaldetector.h"
#include "transformations/packed/box.h"
#include "transformations/packed/dustbin.h"
#include "transformations/possessable.h"
#include "transformations/rocket.h"
#include "transformations/small_bomb.h"

namespace {

// The members depend on their order: the stage is built first, three frames let the player settle,
// and only then is his y kept as the floor. The reference stays on the same player, so tests read
// his current values after each play.
struct InAHall : testing::Test {
  Stage s{hall_of(120, 50)};
  obj_player1& player = s.run(3).player();
  const double floor = player.y;
  std::string after(const std::string& keys) { return seen(s.play(keys).player(), floor); }
};

TEST_F(InAHall, TheStoneHoldsANewSwordWhenTheArmourIsLost) {
  auto& stone = make<obj_swordstone>(player.x, player.y);
  s.play("none slap?knightpep none*100");
  // While the player has the sword, the stone shows the taken picture and its ID is cleared; both
  // must come back within two frames of the form's end.
  EXPECT_EQ(stone.sprite, spr_swordstonetaken);
  EXPECT_FALSE(stone.ID);
  EXPECT_FALSE(exists<obj_thunder>());
  player.state = states::normal;
  s.run(2);
  EXPECT_EQ(stone.sprite, spr_swordstone);
  EXPECT_TRUE(stone.ID);
}

TEST_F(InAHall, ASwordIsDrawnOnlyByTouchAndDoesNotMoveThePlayer) {
  const auto& stone = make<obj_swordstone>(player.x + 120, player.y);
  // The x of the last frame before the form. The first knight's frame may differ from it by less
  // than 12 pixels, so a player who is pulled to the stone fails.
  double before = 0;
  s.play("right+slap right?knightpep", [&](const obj_player& knight) {
    if (knight.state != states::knightpep) before = knight.x;
    else EXPECT_TRUE(knight.touching<obj_swordstone>() && knight.x - before < 12);
  });
  player.state = states::normal;
  player.x = stone.x + 60;
  s.play("none slap*3");
  EXPECT_EQ(player.state, states::handstandjump) << "the stone is behind the player and out of reach";
}

TEST_F(InAHall, AKnightsThrustEndsWhereItLandsAndMakesEnemiesHop) {
  give(s, "knight");
  auto& slime = make<obj_cheeseslime>(player.x - 200, player.y);
  s.play("right+jump*20 down");
  // Taken once the thrust has begun, so any sideways movement on the way down or in the frame
  // after landing shows.
  const double x = player.x;
  s.play("none?ground none");
  EXPECT_EQ(player.x, x);
  EXPECT_LT(slime.vsp, -6) << "the slime should have been thrown up";
}

TEST_F(InAHall, LandingGivesASlidingKnightNoNewSecondJump) {
  give(s, "knight");
  // Sliding is set by hand with a low speed, so the test needs no slope. The keys then use both
  // jumps, land, jump again and press once more in the air; only that last press is judged.
  player.state = states::knightpepslopes;
  player.movespeed = 3;
  s.play("jump*10 none jump*10 none?ground none*3 jump*10 none jump");
  EXPECT_GT(player.vsp, -6) << "this would be a new jump";
}

// The slope runs down to the right into the wall, so the knight is stopped at its lowest point.
TEST(Knight, StopsWhereASlopeEndsAtAWallAndCanLeaveUphill) {
  Stage s({"#.........#", "#.........#", "#.........#", "#.P.......#", R"(#######\..#)", R"(########\.#)",
           R"(#########\#)", "###########"});
  give(s.run(3), "knight");
  s.play("right?knightpepbump none?knightpep");
  // The state is checked in each of the 60 frames, because a knight who slides and stops by turns
  // could look right at the end.
  s.play("none*60", [](const obj_player& knight) { EXPECT_EQ(knight.state, states::knightpep); });
  s.play("left?knightpepslopes none<150");
}

TEST_F(InAHall, AKnightWhoHasStoppedOnIceCanStartAgain) {
  give(s, "knight");
  make(*kind_named("obj_iceblock"), player.x - 16, player.y + floor_below);
  const double x = s.play("none?knightpepslopes none*5").player().x;
  // More than 40 pixels in 10 frames means over 4 a frame, which a knight stuck on the ice cannot
  // reach.
  EXPECT_LT(s.play("left*10").player().x, x - 40);
}

TEST_F(InAHall, AHurtPlayerStaysSafeUntil60FramesAfterAPeppersFlight) {
  give(s, "pepper");
  player.hurted = true;
  // The first look is 50 frames after the flight and the second at 65, so the end of the
  // protection must lie between them.
  s.play("none?normal none*50");
  EXPECT_TRUE(player.hurted);
  EXPECT_FALSE(s.run(15).player().hurted);
}

TEST(CheeseBall, EndsAtTheBackOfASlope) {
  Stage s({"..........", "..........", ".P....\\...", "##########"});
  s.run(3).player().state = states::cheeseball;
  s.play("none?cheesepep");
}

TEST(Jetpack, PausesTheMusicForItsWhiteScreen) {
  Stage s(room_named("entrance_1"));
  const obj_player& player = s.play("none*30 none?normal none?ground").player();
  make<obj_noisejetpack>(player.x, player.y);
  const auto* music = s.find<obj_music>().music;
  // The lines below read through this pointer, so the test has to end here if no music is found.
  ASSERT_TRUE(music);
  s.play("none?gottreasure none?actor");
  // The event's parameter is 2 while the player is held in the scene and must be 1 again when he
  // is released.
  EXPECT_EQ(sound_event_instance_get_parameter(music->event, "state"), 2);
  s.play("none?normal");
  EXPECT_EQ(sound_event_instance_get_parameter(music->event, "state"), 1);
}

TEST_F(InAHall, ABoxFlapsNineTimesAndWeakerEachTime) {
  give(s, "box");
  s.play("jump*10");
  std::string rises;  // the speed of each flap in whole pixels a frame, a tenth less each time
  // The frame's gravity has already slowed the flap, so it is added back. From 9 the speeds are
  // 8.1, 7.29, 6.56, 5.9, 5.31, 4.78, 4.3 and 3.87, rounded down in the text; the tenth press
  // gives no lift. The two idle frames make each jump a new press.
  for (int i = 0; i < 10; ++i) rises += concat(std::floor(-s.play("none*2 jump").player().vsp + player.grav), " ");
  EXPECT_EQ(rises, "9 8 7 6 5 5 4 4 3 0 ");
}

TEST_F(InAHall, ABoxSpinsForAtLeast25FramesAndBouncesOffAWall) {
  give(s, "box");
  make<obj_solid>(player.x + 100, player.y + 14);
  s.play("slap none*24");
  EXPECT_EQ(player.state, states::boxxedpepspin);
  // Negative hsp with xscale still 1 means that he moves back from the wall without turning round.
  EXPECT_LT(player.hsp, 0);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_NE(s.run(2).player().state, states::boxxedpepspin);
}

TEST(Press, WithoutAFloorGoesBackAndReleasesThePlayer) {
  // The floor covers only the two cells on the left, so the press at x 160 has nothing below it to
  // strike.
  Stage s({".........", ".........", ".........", ".........", ".........", ".P.......", "##......."});
  obj_player& player = s.run(3).player();
  auto& press = make<obj_boxcrusher>(160, 60);
  player.x = 160;
  s.play("none?bump none*40");
  EXPECT_EQ(press.y, 60);
  s.play("none?normal none*120");
  EXPECT_TRUE(player.grounded);
}

TEST_F(InAHall, ABarrelWithJumpAndDashAtOnceRollsAndJumps) {
  give(s, "barrel");
  EXPECT_EQ(after("jump+attack"), "barrelslide 7 barrelslipnslide 9 up");
}

TEST_F(InAHall, ADustbinReleasesAPlayerWhoWasHurt) {
  auto& bin = make<obj_trash>(player.x, player.y);
  s.play("none?trashstart none*5");
  player.scr_hurtplayer(bin);
  // Each frame is looked at, because a short trashjump could be over by the last one.
  s.play("none*30", [](const obj_player& who) { EXPECT_NE(who.state, states::trashjump); });
}

TEST_F(InAHall, AGraveCannotBeLeftAtOnce) {
  give(s, "grave");
  // This press comes 10 frames after the form is given and is ignored; the one below comes after
  // 51 frames and ends the ride.
  EXPECT_EQ(s.play("none*10 jump none*20").player().state, states::trashroll);
  EXPECT_EQ(s.play("none*20 jump").player().state, states::mach2);
}

TEST_F(InAHall, ABubbleIsSquashedByACeilingAndBouncesOffAWall) {
  give(s, "bubble");
  s.play("none^60");
  // Stops in the first frame in which the bubble moves down, while the squashed picture is still
  // shown. After nine frames it gives up, so a bubble that is never thrown back cannot hang the
  // test.
  for (int i = 0; i < 9 && player.vsp <= 0; ++i) s.run(1);
  EXPECT_EQ(s.find<obj_antigravbubble>().sprite, spr_antigrav_bubblesquish);
  s.play("left<56 none*2");
  EXPECT_GT(player.hsp, 4) << "most of the speed should be left";
}

TEST_F(InAHall, ABubbleStationEndsARocketsFlightUnlessALapHasSwitchedItOff) {
  global.laps = 2;     // the third lap
  global.quorvex = 1;  // with the rules of extended laps
  give(s, "rocket");
  auto& dead = make<obj_antigrav>(player.x + 100, player.y);
  // Has to be set before room_start, where the station looks at the lap.
  dead.DisableGravBubbleLap = true;
  dead.room_start();
  make<obj_antigrav>(player.x + 400, player.y);
  s.play("none?antigrav");
  // The limit is 300 pixels from the start, between the stations at 100 and 400, so only the
  // second one can have ended the flight.
  EXPECT_GT(player.x, dead.x + 200);
  EXPECT_TRUE(exists<obj_rocketdead>());
  s.run(90);
  EXPECT_FALSE(exists<obj_rocketdead>());
}

TEST_F(InAHall, ABalloonFliesOffAloneAfter250Frames) {
  give(s, "balloon");
  EXPECT_EQ(s.run(250).player().state, states::balloon);
  // The state must change in exactly the 251st frame; the check above fails if it comes earlier.
  EXPECT_EQ(s.run(1).player().state, states::jump);
  EXPECT_TRUE(exists<obj_balloongrabbableeffect>());
  s.run(51);
  EXPECT_FALSE(exists<obj_balloongrabbableeffect>());
}

TEST_F(InAHall, TheJetpackIsTakenOnAWhiteScreenAndThenFliesAndHovers) {
  make<obj_noisejetpack>(player.x, player.y);
  s.play("none?gottreasure none?actor");
  EXPECT_EQ(s.picture().at(20, 400), white);
  s.play("none?normal jump*10 none jump*60 jump+down*30");
  EXPECT_TRUE(global.noisejetpack);
  EXPECT_LT(player.y, floor - 600);
  // With down held as well, the climb must have turned into a hover, so hardly any vertical speed
  // is left.
  EXPECT_LT(std::abs(player.vsp), 1);
  s.play("none?normal");
  EXPECT_FALSE(exists<obj_rocketdead>());
}

TEST_F(InAHall, AGhostsDashHasAPictureForEachDirection) {
  give(s, "ghost");
  make<obj_ghostdashpad>(player.x, player.y);
  // The headings follow each other in one flight. Those to the left expect the pictures made for
  // the right, and the last one, without keys, expects the idle picture after the dash has ended.
  const std::pair<const char*, Sprite> headings[] = {
      {"up*40", spr_player_ghostdashup},         {"up+left*40", spr_player_ghostdashupright},
      {"left*40", spr_player_ghostdashright},    {"down+right*40", spr_player_ghostdashdownright},
      {"down*20", spr_player_ghostdashdown},     {"none", player.spr_ghostidle}};
  for (const auto& [keys, look] : headings) EXPECT_EQ(s.play(keys).player().sprite, look) << keys;
}

TEST_F(InAHall, AGhostsDashIsSlowerWithAHalfPushedStick) {
  give(s, "ghost");
  make<obj_ghostdashpad>(player.x, player.y);
  s.run(2);
  constexpr double top_speed = 8;  // after one pad
  for (const auto& [axis, direction] : {std::pair{&Keys::key_right_axis, 1}, {&Keys::key_left_axis, -1}}) {
    // The pointer to member lets one loop push either axis halfway: 0.5 to the right should give 8
    // / 2 = 4, and to the left -4.
    player.*axis = 0.5 * direction;
    for (int i = 0; i < 40; ++i) player.scr_player_ghost();  // a whole frame would read the stick anew
    EXPECT_EQ(player.hsp, top_speed / 2 * direction);
    // Without this reset the right axis would still be pushed during the pass to the left.
    player.*axis = 0;
  }
}

TEST_F(InAHall, ACartOffItsRailStandsStillAndOneThatLeavesItComesBack) {
  // A Ref can be asked whether its cart still exists, which a plain reference could not answer
  // after the cart is removed.
  const Ref<obj_minecart> stray = make<obj_minecart>(player.x - 300, player.y);
  const Ref<obj_minecart> cart = make<obj_minecart>(player.x + 200, player.y);
  make<obj_minecart_rail>(cart->x - 16, cart->y + 14);
  s.run(5);
  EXPECT_TRUE(cart->complaint().empty());
  EXPECT_FALSE(stray->complaint().empty());
  cart->hsp = 12;
  s.run(40);
  EXPECT_TRUE(stray);
  EXPECT_FALSE(cart);
  // The cart that left its rail is gone, so the two are the stray one and a replacement.
  EXPECT_EQ(count<obj_minecart>(), 2);
}

TEST_F(InAHall, OnlyTheHensDownwardBlowBouncesAndGivesTheSecondJumpBack) {
  give(s, "hen");
  make<obj_destroyable>(player.x - 16, player.y - 60);
  s.play("up+slap none*20");
  EXPECT_FALSE(exists<obj_destroyable>());
  // The upward blow breaks the block without lifting the player off the floor.
  EXPECT_EQ(player.y, floor);
  s.play("jump*10 none jump*22");
  make<obj_destroyable>(player.x - 16, player.y + 60);
  s.play("down+slap");
  EXPECT_EQ(player.vsp, -14);
  // The keys before used up the second jump; false means that it can be used again.
  EXPECT_FALSE(player.doublejump);
}

TEST_F(InAHall, AHensBounceReachesItsFullHeightOnlyWithJumpHeld) {
  give(s, "hen");
  double rises[2];
  for (const bool holds : {false, true}) {
    s.play("none?duva none*30 jump*30 none");
    // Cleared by hand, so that both passes begin their bounce with the same value, whatever the
    // jump before left in it.
    player.jumpstop = false;
    make<obj_destroyable>(player.x - 16, player.y + 60);
    const double from = player.y;
    s.play(holds ? "down+slap jump*30" : "down+slap none*30");
    rises[holds] = from - player.y;
  }
  EXPECT_GT(rises[true], rises[false] + 30);
}

TEST_F(InAHall, TheHenReachesAHookBetweenTwoPixels) {
  give(s, "hen");
  // The fractions keep the hook off whole pixels, so a hen who had to match its place exactly in
  // whole steps might never arrive.
  make<obj_morthook>(player.x - 60.5, player.y - 30.25);
  s.play("left*2 slap none?morthook none?mortjump none");
  EXPECT_EQ(player.hsp, -12);
  EXPECT_LT(player.vsp, -12);
}

TEST_F(InAHall, ABombThrowerWaitsWhileAnyBombIsInTheRoom) {
  make<obj_noisebombspawner>(player.x + 600, player.y);
  // A throw is counted whenever there are more bombs than in the frame before. With at most one
  // bomb at a time, each new one must have waited for the last to go.
  int thrown = 0, before = 0;
  s.play("none*250", [&](const obj_player&) {
    const int bombs = count<obj_bomb>();
    EXPECT_LE(bombs, 1);
    if (bombs > before) ++thrown;
    before = bombs;
  });
  EXPECT_EQ(thrown, 3);
}

TEST_F(InAHall, AMetalDetectorTakesTheShotgunButNotTheForm) {
  give(s, "box");
  player.shotgunAnim = true;
  make<obj_metaldetector>(player.x, player.y);
  EXPECT_FALSE(s.run(1).player().shotgunAnim);
  EXPECT_TRUE(player.boxxed);
}

TEST_F(InAHall, ACheesePlayerHopsOnATapAndJumpsWithTheKeyHeld) {
  give(s, "cheese");
  for (const auto& [keys, rise] : {std::pair{"jump none*70", 13}, {"jump*70", 132}}) {
    // Height is measured downwards, so the smallest y is the top of the jump, and a player who
    // never leaves the floor gives a rise of 0.
    double top = floor;
    s.play(keys, [&](const obj_player& who) { top = std::min<double>(top, who.y); });
    EXPECT_EQ(floor - top, rise) << keys;
  }
}

TEST_F(InAHall, AFireMouthDivesOncePerPress) {
  give(s, "fire mouth");
  s.play("jump*20 jump+down*6");
  // Down is held for six frames but may count once; a second dive would bring the speed to 10 or
  // more.
  EXPECT_LT(player.vsp, 10);
}

}  // namespace
