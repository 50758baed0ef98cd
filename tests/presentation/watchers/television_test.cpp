/*
 * Checks which picture the television shows and how its parts move: the combo's bubble, the
 * escape's bar and the place on the screen. Tests set the player's state or the globals and then
 * either run whole frames, when timing matters, or call tv.step() alone, when nothing else may
 * interfere. Changes of picture can pass through a state of noise, so several tests wait for a
 * picture or a state with run_until instead of expecting it at once.
 */
#include "presentation/hud/television.h"

#include "global.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct TelevisionTest : testing::Test {
  static constexpr int a_second = 60, noise_lasts = 20;  // frames
  Stage stage{{"................................",
               "P...............................",
               "################################"},
              "farm"};
  obj_player1& player = stage.player();
  obj_tv& tv = make<obj_tv>();

  TelevisionTest() { stage.run(40); }              // until the television is on
  ~TelevisionTest() { global.option_hud = true; }  // options outlast a game

  // Plays a frame of a combo that has this much time left.
  void run_combo(double combotime) {
    global.combo = 7;
    global.combotime = combotime;
    stage.run(1);
  }
  void let_combo_bubble_come() {
    for (int frame = 0; frame < 200; ++frame) run_combo(full_combotime);
  }
};

TEST_F(TelevisionTest, AHurtFaceStaysForASecondLongerThanTheHurt) {
  EXPECT_EQ(tv.sprite, spr_tv_idle);
  player.state = states::hurt;
  player.vsp = -26;                // pixels a frame: the player rises and falls for 104 frames
  constexpr int in_the_air = 100;  // of them
  tv_do_expression(spr_tv_hurt);
  // A quarter of the noise is 5 frames, so the television must still be in it. The 95 frames after
  // that make 100 in all, 4 fewer than the jump lasts, and the player is still hurt.
  stage.run(noise_lasts / 4);
  EXPECT_EQ(tv.state, tv.noise);
  stage.run(in_the_air - noise_lasts / 4);
  EXPECT_EQ(tv.sprite, spr_tv_hurt);

  // Ending the hurt by hand, before the landing, gives the second that follows an exact first
  // frame.
  player.state = states::normal;
  EXPECT_EQ(run_until(stage, [&] { return tv.state == tv.noise; }), a_second);
  stage.run(noise_lasts);
  EXPECT_EQ(tv.sprite, spr_tv_idle);
}

TEST_F(TelevisionTest, ShowsThePlayersForm) {
  // The state alone does not decide: stunned appears twice, and only the squished pose changes the
  // picture.
  const struct {
    int state;
    Sprite pose, picture;
  } cases[] = {
      {states::knightpepslopes, player.spr_knightpepidle, spr_tv_knight},
      {states::stunned, player.spr_stunned, spr_tv_idle},
      {states::stunned, player.spr_squished, spr_tv_squished},
      {states::actor, player.spr_tumble, spr_tv_tumble},
  };
  for (const auto& row : cases) {
    player.state = row.state;
    player.sprite = row.pose;
    // Only the television steps here. In a whole frame the player's step could replace the state
    // or the sprite that was just set.
    tv.step();
    EXPECT_EQ(tv.sprite, row.picture) << states::name(row.state);
  }
}

TEST_F(TelevisionTest, KeepsShowingTheFormDuringATaunt) {
  // During a taunt the state itself is backbreaker, so the form has to come from the stored state.
  player.tauntstoredstate = states::ghost;
  player.state = states::backbreaker;
  tv.step();
  EXPECT_EQ(tv.sprite, spr_tv_ghost);
}

TEST_F(TelevisionTest, IsOffInTheTowerUntilPizzaTime) {
  stage.enter("tower_3");
  stage.run(1);
  EXPECT_FALSE(tv.visible);
  global.panic = true;
  stage.run(2);
  EXPECT_TRUE(tv.visible);
  EXPECT_EQ(tv.sprite, spr_tv_open);
}

TEST_F(TelevisionTest, RunsOnWithTheHudOff) {
  player.state = states::knightpepslopes;
  global.option_hud = false;
  stage.run(1);
  EXPECT_FALSE(tv.visible);
  // The picture has changed although nothing is drawn: the option hides the television but does
  // not stop it.
  EXPECT_EQ(tv.sprite, spr_tv_knight);
}

TEST_F(TelevisionTest, OpensOnlyWhenItIsSeen) {
  global.option_hud = false;
  stage.enter("tower_3");
  stage.run(1);
  stage.enter("farm_2");
  // A whole second in the level passes unseen, and the television must still be off. It starts to
  // open in the first frame with the HUD on.
  stage.run(a_second);
  EXPECT_EQ(tv.sprite, spr_tv_off);
  global.option_hud = true;
  stage.run(1);
  EXPECT_EQ(tv.sprite, spr_tv_open);
}

// The points for rank S and the picture are those in the farm's record. Rank C costs an eighth.
TEST_F(TelevisionTest, ALevelsFirstRoomSetsThePointsForItsRanks) {
  constexpr int points = 19000, picture = 7;
  stage.enter("farm_1");
  // Entering farm_1 leaves the points at 0, farm_2 sets them, and farm_3 must not change them.
  // Rank C then needs 19000 / 8 = 2375 points.
  EXPECT_EQ(global.srank, 0);
  stage.enter("farm_2");
  EXPECT_EQ(global.srank, points);
  EXPECT_EQ(global.crank, points / 8);
  EXPECT_EQ(tv.tv_bg_index, picture);
  stage.enter("farm_3");
  EXPECT_EQ(global.srank, points);
}

TEST_F(TelevisionTest, TheCombosBubbleHopsWhenTimeRunsShort) {
  let_combo_bubble_come();
  EXPECT_EQ(tv.combo_posY, 0);
  // Up is negative on the screen, hence the minus sign. Starting from 0 means that a bubble which
  // never rises gives exactly 0.
  const auto highest_hop = [&](double combotime) {  // in a second, in pixels
    double highest = 0;
    for (int frame = 0; frame < a_second; ++frame) {
      run_combo(combotime);
      highest = std::max(highest, -tv.combo_posY);
    }
    return highest;
  };
  constexpr int half = full_combotime / 2, quarter = full_combotime / 4;
  // One unit above half the time there is no hop at all, and one below it there is. Under a
  // quarter the hops must be at least twice as high.
  EXPECT_EQ(highest_hop(half + 1), 0);
  const double hop = highest_hop(half - 1);
  EXPECT_GT(hop, 0);
  EXPECT_GE(highest_hop(quarter - 1), 2 * hop);
}

TEST_F(TelevisionTest, TheCombosBubbleLeavesWithItsLastNumber) {
  let_combo_bubble_come();
  global.combo = 0;
  stage.run(2 * a_second);
  // The 7 comes from run_combo. It has to outlast global.combo, which is already 0, or the bubble
  // would show a 0 as it leaves.
  EXPECT_EQ(tv.visualcombo, 7);
  constexpr double out_of_sight = -500;
  EXPECT_EQ(tv.combo_posY, out_of_sight);
}

TEST_F(TelevisionTest, TheEscapesBarRisesAndSinksOnceTheFaceIsAngry) {
  constexpr int bar_height = 212;        // pixels, of which it moves one a frame
  constexpr int angry_face_stays = 100;  // frames
  global.panic = true;
  global.fill = 1;
  stage.run(bar_height);
  // timer_y is 0 when the bar is fully up and bar_height when it is fully down.
  EXPECT_EQ(tv.timer_y, 0);
  global.fill = 0;
  const int wakes_up = run_until(stage, [&] { return tv.zerodizaz_sprite == spr_tv_zerodizazangry; });
  EXPECT_GT(wakes_up, 20) << "the face should be seen waking up";
  // Counted from the first angry frame: 100 frames of waiting and 212 of sinking, 312 in all.
  EXPECT_EQ(run_until(stage, [&] { return tv.timer_y == bar_height; }), angry_face_stays + bar_height);
}

TEST_F(TelevisionTest, TheEscapesClockSleepsAgainAsSoonAsALapGivesNewTime) {
  global.panic = true;
  global.fill = 0;
  EXPECT_GT(run_until(stage, [&] { return tv.zerodizaz_sprite == spr_tv_zerodizazangry; }), 0);
  global.fill = 1000;
  stage.run(1);
  EXPECT_EQ(tv.zerodizaz_sprite, spr_tv_zerodizazcalm);
}

TEST_F(TelevisionTest, ANewPromptInterruptsTheOneBefore) {
  // Each call goes on from the frame where the last one ended, so the order of the calls below
  // also checks the order of the pictures.
  const auto comes = [&](Sprite picture) { return run_until(stage, [&] { return tv.sprite == picture; }) > 0; };
  tv_push_prompt({.kind = tv_prompt::transfo, .picture = spr_tv_ghost});
  stage.run(10);
  EXPECT_EQ(tv.sprite, spr_tv_ghost);
  tv_push_prompt({.text = "MAMMA MIA", .kind = tv_prompt::normal, .picture = spr_tv_collect, .speed = 20});
  EXPECT_TRUE(comes(spr_tv_collect));
  EXPECT_TRUE(comes(spr_tv_ghost));
  // The interrupted prompt comes back for its full time: the 10 frames it had before the
  // interruption are not taken off.
  EXPECT_NEAR(run_until(stage, [&] { return tv.sprite == spr_tv_idle; }), tv.prompt_max, 3);
}

TEST(PlacesOnTheScreen, ScoreAndTelevisionMoveUpWhenThePlayerIsInTheirCorner) {
  TerrainText hall(16, std::string(60, '.'));
  hall[1][1] = 'P';
  Stage stage(hall, "farm");
  auto& camera = stage.find<obj_camera>();
  auto& tv = make<obj_tv>();
  const double right = room_width(), away = -300;
  constexpr int score_width = 250, score_height = 169, tv_width = 224, tv_height = 187;  // of their corners, in pixels
  // Places left out are 0, the normal position. Each corner is tested on its last pixel inside and
  // the first one outside in both directions, for example x = 249 and x = 250 for the score.
  const struct {
    const char* place;
    double x, y;
    double score = 0, television = 0;
  } cases[] = {
      {.place = "in the score's corner", .x = score_width - 1, .y = score_height - 1, .score = away},
      {.place = "right of it", .x = score_width, .y = score_height - 1},
      {.place = "below it", .x = score_width - 1, .y = score_height},
      {.place = "in the television's corner", .x = right - tv_width + 1, .y = tv_height - 1, .television = away},
      {.place = "left of it", .x = right - tv_width, .y = tv_height - 1},
      {.place = "below that", .x = right - tv_width + 1, .y = tv_height},
  };
  for (const auto& row : cases) {
    constexpr int they_move = 20;  // frames
    // The player is put back every time, and only the camera and the television step. As rows
    // share both objects, these 20 frames must also be enough for the way back from -300 to 0.
    for (int frame = 0; frame < they_move; ++frame) {
      stage.player().x = row.x;
      stage.player().y = row.y;
      camera.step();
      tv.step();
    }
    EXPECT_EQ(camera.hud_posY, row.score) << row.place;
    EXPECT_EQ(tv.hud_posY, row.television) << row.place;
  }
}

}  // namespace
