// A slime stands for all enemies here: how it walks, what each move of the player does to it, and how it dies.

#include "enemies/framework/remains.h"
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// Row 6, counted from 0, is the solid one, so its top edge lies at 6 * cell.
constexpr double on_floor = 6 * cell - floor_below;  // y of a figure in the hall below

// The stage has to stay the first member: members are initialized in this order, and the player
// and the slime live in its world. The constructor then takes the player from the P in the drawing
// down to the floor, 220 pixels left of the slime.
struct OneSlime : testing::Test {
  Stage stage{{"..................", "..................", "..................", "........P.........",
               "..................", "#................#", "##################"}};
  obj_player1& player = stage.player();
  obj_cheeseslime& slime = make<obj_cheeseslime>(320, on_floor);

  OneSlime() {
    stage.run(2);
    player.x = 100;
    player.y = on_floor;
  }
  // Puts the player on the slime, in the middle of a move.
  void meet(int state) {
    // Slightly to the left, so that a blow to the right drives the slime away from him. Nothing
    // reacts until the next stage.run, so a test can still change the player after this call.
    player.x = slime.x - 4;
    player.y = slime.y;
    player.state = state;
  }
};

TEST(Slime, WalksItsLedgeAndTurnsAtTheEdge) {
  Stage stage{{"P..............", "...............", "...............", "....#######....", "..............."}};
  auto& slime = make<obj_cheeseslime>(240, 50);
  // Both start on the wrong side on purpose, so that the first frame replaces them with the
  // slime's real x.
  double left = 1000, right = 0;
  for (int frame = 0; frame < 1000; ++frame) {
    stage.run(1);
    left = std::min<double>(left, slime.x);
    right = std::max<double>(right, slime.x);
  }
  EXPECT_TRUE(slime.grounded);
  constexpr double half_a_slime = 20;  // pixels
  // The ledge covers columns 4 to 10, so its right edge is at 11 * cell.
  EXPECT_NEAR(left, 4 * cell, half_a_slime);
  EXPECT_NEAR(right, 11 * cell, half_a_slime);
}

TEST(Slime, TurnsAtAWallOnASlope) {
  Stage stage{{"#.......##", "#P......##", "#.......##", "#......//#", "##########"}};
  auto& slime = make<obj_cheeseslime>(200, 4 * cell - floor_below);
  slime.scale_x = 1;
  double highest = slime.y;
  // y grows downwards, so the highest point is the smallest y.
  const auto note_height = [&] { highest = std::min<double>(highest, slime.y); };
  run_until(stage, [&] { return slime.facing() < 0; }, 10 * 60, note_height);
  EXPECT_LT(highest, slime.start_y - 10) << "the slime should walk up the slope first";
  stage.run(100);
  // Column 7 holds the slope, so an x below this is back on level ground.
  EXPECT_LT(slime.x, 7 * cell) << "the slime should come back down";
}

TEST_F(OneSlime, CowersWhenThePlayerComesRunning) {
  player.state = states::mach3;
  // The same run away from the slime comes first, to show that speed alone does not scare it.
  player.xscale = -1;  // away from the slime
  stage.hold(Key::attack).run(1);
  EXPECT_EQ(slime.state, states::walk);
  player.xscale = 1;
  stage.run(1);
  EXPECT_EQ(slime.sprite, spr_cheeseslime_scared);
  player.state = states::normal;
  stage.release().run(110);  // until its fear is over
  EXPECT_EQ(slime.state, states::walk);
}

TEST_F(OneSlime, IsStompedFlat) {
  meet(states::jump);
  // Replaces the height that meet has just set, so this must come after it.
  player.y = slime.y - 70;
  player.vsp = 8;  // he falls onto it
  stage.run(3);
  EXPECT_EQ(slime.state, states::stun);
  EXPECT_GT(slime.xscale, 1.2) << "the slime should be squashed";
  EXPECT_LT(player.vsp, -7) << "the player should bounce";
  stage.run(60);
  EXPECT_TRUE(slime.alive());
}

TEST_F(OneSlime, IsKnockedAwayByARunAndLives) {
  meet(states::mach2);
  stage.run(3);
  EXPECT_EQ(slime.state, states::stun);
  EXPECT_FALSE(slime.thrown);
  EXPECT_GT(slime.hsp, 9) << "the slime should fly off in front of the player";
  EXPECT_EQ(player.tauntstoredstate, states::mach2) << "the player should run on after the blow";
  stage.run(100);
  EXPECT_TRUE(slime.alive());
}

TEST_F(OneSlime, DiesOfADeadlyMove) {
  // Taken while the slime lives, since the last check comes after its death.
  const Id id = slime.id();
  meet(states::mach3);
  player.instakillmove = true;
  // The blow holds both for a while before it kills: after 5 frames the slime is still there,
  // after 8 it is gone.
  stage.run(5);  // the hit-stop
  EXPECT_TRUE(slime.alive());
  EXPECT_EQ(player.state, states::chainsaw) << "the blow should hold the player, too";
  stage.run(3);
  EXPECT_FALSE(exists<obj_cheeseslime>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 10);
  EXPECT_EQ(count<obj_sausageman_dead>(), 1);
  EXPECT_TRUE(global.baddieroom.holds(id));
}

TEST_F(OneSlime, IsGrabbedCarriedAndThrown) {
  meet(states::handstandjump);
  stage.run(3);
  EXPECT_EQ(player.state, states::grab);
  EXPECT_EQ(slime.state, states::grabbed);
  player.sprite = player.spr_haulingidle;
  // Moves the player so that the checks below prove the slime follows him and did not just stay
  // where it was grabbed.
  player.x += 20;
  stage.run(1);
  constexpr double overhead = 40;  // pixels
  EXPECT_EQ(slime.x, player.x);
  EXPECT_EQ(slime.y, player.y - overhead);

  player.state = states::backkick;
  stage.run(2);
  EXPECT_TRUE(slime.thrown);
  EXPECT_LT(slime.hsp, -15) << "the slime should fly off behind the player";
  EXPECT_EQ(slime.sprite, spr_cheeseslime_dead);
  stage.run(60);
  EXPECT_FALSE(exists<obj_cheeseslime>());
}

TEST_F(OneSlime, LeavesTheRoomInThreeWays) {
  struct Exit {
    const char* how;
    double x, y;
    bool thrown = false, remembered = false;
  };
  // The room is 7 rows high, so y = 330 is well below its floor, and the negative x values are
  // left of its edge. Only the stray stays out of baddieroom, the list that also keeps beaten
  // enemies away. The thrown one is forgotten by the room much nearer to the edge, at -120, than
  // the stray at -401.
  for (const Exit& exit : {Exit{.how = "strays", .x = -401, .y = on_floor},
                           Exit{.how = "falls", .x = 320, .y = 330, .remembered = true},
                           Exit{.how = "flies out", .x = -120, .y = 50, .thrown = true, .remembered = true}}) {
    SCOPED_TRACE(exit.how);
    auto& leaver = make<obj_cheeseslime>(exit.x, exit.y);
    leaver.thrown = exit.thrown;
    // Puts it in the state that a thrown slime flies in, since a new one would walk.
    if (exit.thrown) leaver.state = states::stun;
    stage.run(1);
    EXPECT_FALSE(leaver.alive());
    EXPECT_EQ(global.baddieroom.holds(leaver.id()), exit.remembered);
  }
}

}  // namespace
