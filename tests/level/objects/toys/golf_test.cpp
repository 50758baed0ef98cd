// The golf ball and the parts of its course, on a green made for the test

#include "level/objects/toys/golf/golf.h"

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/toys/golf/boards.h"
#include "level/objects/toys/golf/course.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

// A closed room of 15 rows and 80 columns: walls at both ends, a floor in the last row, and the
// player on it near the left wall.
TerrainText green() {
  TerrainText rows(15, "#" + std::string(78, '.') + "#");
  rows[13][5] = 'P';
  rows[14] = std::string(80, '#');
  return rows;
}

constexpr double drive_speed = 17, drive_height = 7;  // the ball's speeds after a plain stroke, ahead and up
constexpr int in_reach = 90;                          // pixels from which the player grabs the ball

// The members are initialised in this order: the stage must have run before the reference to its
// player is taken. The constructor then puts the ball just within reach on his right and lets it
// settle.
struct Golf : testing::Test {
  Stage s{green()};
  obj_player1& player = s.run(2).player();
  Golf() {
    make<obj_pizzaball>(player.x + in_reach, Visit::standing);
    s.run(2);
  }
  // Looks the ball up at every call, since a lost ball is replaced by a new one and a kept
  // reference would dangle.
  obj_pizzaball& ball() { return s.find<obj_pizzaball>(); }
  // Grabs the ball, strikes it, and waits until it flies.
  void drive(const std::string& held = "none") {
    s.play("slap none?golf none*12 " + held + "+slap");
    // Stops after 60 frames even if the ball is never released, so that a broken stroke fails a
    // check instead of hanging the test.
    for (int i = 0; i < 60 && ball().state == states::golf; ++i) s.play(held);
  }
};

// ---- Strokes -----------------------------------------------------------------------------------

TEST_F(Golf, UpAndDownChangeTheStroke) {
  const struct {
    const char* held;
    double hitspeed, jumpspeed;
  } strokes[] = {{.held = "none", .hitspeed = drive_speed, .jumpspeed = drive_height},
                 {.held = "up", .hitspeed = 15, .jumpspeed = 16},
                 {.held = "down", .hitspeed = 18, .jumpspeed = 5}};
  // The count of strokes goes on from ball to ball, 1, 2, 3, although each ball but the last is
  // destroyed.
  for (int played = 0; const auto& stroke : strokes) {
    destroy(ball());  // a new one appears on the tee
    s.run(40);
    player.x = ball().x - in_reach;
    drive(stroke.held);
    EXPECT_EQ(ball().hitspeed, stroke.hitspeed) << stroke.held;
    EXPECT_EQ(ball().jumpspeed, stroke.jumpspeed) << stroke.held;
    // Upward is negative in vsp, while jumpspeed gives the same rise as a positive number.
    EXPECT_LT(ball().vsp, 0);
    EXPECT_EQ(global.golfhit, ++played);
  }
  EXPECT_EQ(s.run(30).player().state, states::normal);
}

TEST_F(Golf, TheBallIsNotDrivenThroughAWall) {
  s.play("slap none?golf");
  // The wall comes only after the grab, 16 pixels in front of the player, since before it would
  // have kept him from the ball. The stroke still counts, but the ball has to end up on his side.
  make<obj_solid>(player.x + 16, 0).scale_y = 14;
  s.play("none*12 slap none*60");
  EXPECT_EQ(global.golfhit, 1);
  EXPECT_LT(ball().x, player.x);
}

TEST_F(Golf, ASlamNearTheBallMakesItHopButIsNoStroke) {
  player.y -= 200;  // leaves room for a slam
  player.x -= 60;
  s.play("none*3 down+slap none?freefallland none*2");
  EXPECT_EQ(ball().jumpspeed, 12);
  EXPECT_EQ(global.golfhit, 0);
}

TEST_F(Golf, AStompCountsAsAStroke) {
  player.x = ball().x;
  player.y = 300;  // above the ball
  player.state = states::jump;
  s.run(20);
  EXPECT_EQ(ball().state, states::stun);
  EXPECT_EQ(global.golfhit, 1);
}

TEST_F(Golf, AHopOnAChargedPogoStickCountsAsOneStroke) {
  // The sprites are loaded for the new character first. The state and sprite of the pogo are then
  // set by hand, as if he were already falling on the charged stick.
  player.character = "N";
  player.scr_characterspr();
  player.x = ball().x;
  player.y = 300;  // above the ball
  player.grounded = false;
  player.state = states::pogo;
  player.sprite = spr_playerN_pogofallmach;
  player.pogochargeactive = true;
  // With the key held he stays on the stick for all 30 frames, and the contact must still be
  // counted once.
  s.hold(Key::attack).run(30);
  EXPECT_EQ(ball().state, states::stun);
  EXPECT_EQ(global.golfhit, 1);
}

TEST_F(Golf, ABlowCountsAsAStroke) {
  ball().x = 1800;  // leaves the player a long run-up
  s.play("right+attack?chainsaw none*10");
  EXPECT_EQ(ball().state, states::thrown);
  EXPECT_EQ(ball().jumpspeed, 12);
  EXPECT_EQ(global.golfhit, 1);
}

// ---- The flight --------------------------------------------------------------------------------

TEST_F(Golf, TheBallBouncesOnceRollsOutAndWalks) {
  drive();
  // The first change of the speed marks the bounce: 17 * 0.8 = 13.6 ahead and 7 * 0.25 = 1.75 up.
  run_until(s, [&] { return ball().hitspeed != drive_speed; });
  EXPECT_DOUBLE_EQ(ball().hitspeed, drive_speed * 0.8);
  EXPECT_EQ(ball().jumpspeed, drive_height * 0.25);
  EXPECT_EQ(ball().substate, ball().in_flight);
  s.run(12);  // down from the low flight after the bounce
  EXPECT_NE(ball().substate, ball().in_flight);
  s.run(80);  // until it has lost its speed
  EXPECT_EQ(ball().state, states::walk);
  EXPECT_NE(ball().hsp, 0);
}

TEST_F(Golf, TheBallBreaksBlocksAndBouncesOffWalls) {
  // From left to right, in the ball's way
  constexpr double over_green = 12 * cell;  // y
  make<obj_destroyable>(400, over_green);
  // One cell higher than its neighbours, in the path of the ball as it rises.
  make<obj_enemyblock>(460, over_green - cell);
  make<obj_destroyablegolf>(560, over_green).scale_y = 2;
  auto& wall = make<obj_solid>(640, 0);
  wall.scale_y = 14;
  drive();
  run_until(s, [&] { return ball().facing() < 0; });
  EXPECT_FALSE(exists<Breakable>());
  EXPECT_FALSE(exists<obj_destroyablegolf>());
  // Shows that the ball turned at the wall, and not at one of the blocks before it.
  EXPECT_GT(ball().x, wall.x - 50);
  // Half of the full 17 is 8.5, so neither the blocks nor the green may have taken speed from the
  // ball before the wall.
  EXPECT_EQ(ball().hitspeed, drive_speed / 2);
}

TEST_F(Golf, TheBallKillsOnlyWhileItMoves) {
  // Without speed the slime stays on the ball, so that the two touch all the time. Ten frames at
  // rest do it no harm, but the throw kills it.
  make<obj_cheeseslime>(ball().x, Visit::standing).movespeed = 0;
  s.run(10);
  EXPECT_TRUE(exists<obj_cheeseslime>());
  ball().scr_pizzaball_go_to_thrown(0, -10);
  s.run(3);
  EXPECT_FALSE(exists<obj_cheeseslime>());
}

// ---- The course --------------------------------------------------------------------------------

TEST_F(Golf, AHoopPaysOnlyForABallThatGoesThroughItSideways) {
  make<obj_golfhoop>(ball().x, 380);
  // Straight up through the hoop: no speed ahead, so it neither pays nor disappears. The second
  // throw crosses it level at speed 3.
  ball().scr_pizzaball_go_to_thrown(0, -10);
  s.run(3);
  EXPECT_TRUE(exists<obj_golfhoop>());
  ball().scr_pizzaball_go_to_thrown(3, 0, /*high=*/false);
  s.run(3);
  EXPECT_EQ(global.collect, 50);
}

TEST_F(Golf, TheMagnetHoldsTheBallUntilItIsStruckAway) {
  const auto& nose = make<obj_magnet>(700, 400);
  drive();
  s.run(120);  // into the nose
  EXPECT_EQ(ball().x, nose.x);
  // Inside the 90 pixels of reach, so that the slap in drive() grabs the ball from the magnet.
  player.x = nose.x - 80;  // beside the ball
  drive("down");
  s.run(2);
  EXPECT_EQ(ball().state, states::thrown);
  EXPECT_GT(nose.cooldown, 190);
}

TEST_F(Golf, TheBallReturnsToItsTeeUntilItReachesTheGoal) {
  make<obj_pizzaballblock>(900, 384);
  const double tee = ball().x;
  const struct {
    const char* what;
    // The lambdas call ball() when they run, not when the table is made. Each therefore acts on
    // the ball that is there at that moment.
    std::function<void()> end;
  } ends[] = {{.what = "falls into a pit", .end = [&] { ball().y = 2000; }},
              {.what = "leaves the room at the side", .end = [&] { ball().x = -900; }},
              {.what = "falls into sauce", .end = [&] { make<obj_boilingsauce>(ball().x, ball().y); }},
              {.what = "is destroyed", .end = [&] { destroy(ball()); }}};
  global.golfhit = 3;
  for (const auto& [what, end] : ends) {
    SCOPED_TRACE(what);
    ball().x = 600;
    // Takes the ball off its tee and clears the flag, so that the checks below can only pass if it
    // has really been put back.
    ball().sit = false;
    end();
    s.run(3);
    // Sauce from this case would otherwise lie in the room during the next one.
    destroy_all<obj_boilingsauce>();
    EXPECT_EQ(count<obj_pizzaball>(), 1);
    EXPECT_TRUE(ball().sit);
    EXPECT_EQ(ball().x, tee);
  }
  // Losing the ball neither adds strokes nor clears those already played, and it is no kill for
  // the combo.
  EXPECT_EQ(global.golfhit, 3);
  EXPECT_EQ(global.combo, 0);
  EXPECT_TRUE(exists<obj_pizzaballblock>());
}

// Each number in par is the highest count of strokes for its prize: up to 5 gives 400, up to 7
// gives 250, up to 10 gives 100, and 11 gives nothing. For {9, 2} the fallback applies: 5 is over
// 4 but not over 6, hence 250. Taken as it stands, the 9 would have given 400.
TEST_F(Golf, ThePointsDependOnPar) {
  const struct {
    std::vector<int> par;
    int strokes, points;
  } holes[] = {
      {.par = {5, 7, 10}, .strokes = 5, .points = 400},
      {.par = {5, 7, 10}, .strokes = 6, .points = 250},
      {.par = {5, 7, 10}, .strokes = 10, .points = 100},
      {.par = {5, 7, 10}, .strokes = 11, .points = 0},
      {.par = {9, 2}, .strokes = 5, .points = 250},  // a wrong par counts as {4, 6, 8}
  };
  // Unlike destroy(), remove() brings no new ball to the tee, so the balls made below are the only
  // ones.
  remove(ball());
  const auto& goal = make<obj_ballgoal>(900, 352);
  for (const auto& hole : holes) {
    // Clears the board of the hole before, which find() could otherwise return.
    destroy_all<obj_pizzaball_rank>();
    make<obj_pizzaballblock>(1200, 384);
    // The golfhit of the ball is its list of pars, whereas global.golfhit is the number of strokes
    // played.
    make<obj_pizzaball>(goal.x + 48, Visit::standing).golfhit = hole.par;  // in the goal
    global.golfhit = hole.strokes;
    s.run(2);
    EXPECT_EQ(s.find<obj_pizzaball_rank>().collect, hole.points) << hole.strokes;
    EXPECT_EQ(global.golfhit, 0);
    EXPECT_FALSE(exists<obj_pizzaballblock>());
    EXPECT_FALSE(exists<obj_pizzaball>());
  }
}

}  // namespace
