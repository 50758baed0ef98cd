/*
 * Checks where the view lies relative to the player, and how lookahead, shakes, glides and other
 * targets move it away from him. Some tests run the whole stage. Others call only the camera's
 * step, so that the player stays where he is and each change of the view can be counted out frame
 * by frame.
 */
#include "presentation/camera.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/toys/golf/golf.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

TerrainText field(int columns, int rows) {
  TerrainText text(rows, std::string(columns, '.'));
  text.back() = std::string(columns, '#');
  // The player stands just above the ground: a field of 200 by 40 puts him in column 100 of row
  // 38, counted from 0. This needs at least two rows.
  text[rows - 2][columns / 2] = 'P';
  return text;
}

struct CameraTest : testing::Test {
  Stage stage{field(200, 40)};
  obj_camera& camera = stage.find<obj_camera>();
  obj_player1& player = stage.player();

  // Keeps the player in a state, and runs only the camera.
  void hold_state(int state, double movespeed, int frames) {
    for (int i = 0; i < frames; ++i) {
      player.state = state;
      player.movespeed = movespeed;
      camera.step();
    }
  }
  double middle() const { return view.x + view.width / 2; }
};

TEST_F(CameraTest, ThePlayerStaysInTheMiddleInTheFrameInWhichHeMoves) {
  stage.hold(Key::right).run(30);
  EXPECT_EQ(middle(), player.x);
  EXPECT_GT(player.hsp, 0);
}

TEST_F(CameraTest, LooksAheadSlowlyAndBackQuickly) {
  constexpr double speed = 12, farthest = speed * 12.5;
  constexpr double out_a_frame = 0.3, back_in_a_slide = 10, back_a_frame = 6;
  hold_state(states::mach3, speed, 100);
  EXPECT_NEAR(middle() - player.x, 100 * out_a_frame, 1e-6);
  // At 0.3 a frame this would add 300, but the lead stops at 12 * 12.5 = 150. The slide then takes
  // 50 off it and the normal state another 30, which leaves 70.
  hold_state(states::mach3, speed, 1000);
  EXPECT_EQ(camera.chargecamera, farthest);
  hold_state(states::machslide, speed, 5);
  EXPECT_EQ(camera.chargecamera, farthest - 5 * back_in_a_slide);
  hold_state(states::normal, 0, 5);
  EXPECT_EQ(camera.chargecamera, farthest - 5 * back_in_a_slide - 5 * back_a_frame);
}

TEST_F(CameraTest, AHitStopHoldsTheViewUnlessThePlayerIsAtTopSpeed) {
  hold_state(states::mach3, 12, 200);
  const double ahead = camera.chargecamera;
  player.cutscene = true;  // the rules of play set this during a hit-stop
  const auto after_hit_stop_at = [&](double speed) {
    // Each call starts from the same lead, 200 * 0.3 = 60 pixels. That is below the limit of 150
    // for this speed, so the lead has room to grow.
    camera.chargecamera = ahead;
    player.tauntstoredmovespeed = speed;
    hold_state(states::chainsaw, 0, 5);
    return camera.chargecamera;
  };
  EXPECT_EQ(after_hit_stop_at(12), ahead);
  EXPECT_EQ(after_hit_stop_at(18), ahead + 5 * 2) << "the player will run on at once, so the view should move on, too";
}

TEST_F(CameraTest, ARoomSmallerThanTheViewLiesInItsMiddle) {
  stage.enter("small");
  constexpr int width = 4 * cell, height = 2 * cell;  // of the room
  EXPECT_EQ(view.x, (width - screen_width) / 2);
  EXPECT_EQ(view.y, (height - screen_height) / 2);
}

TEST_F(CameraTest, TheTremorOfPizzaTimeReplacesOtherShakes) {
  const auto shake_after_a_frame = [&] {
    shake(20, 40);
    stage.run(1);
    return camera.shake_mag;
  };
  // About 19.33 for the shake that is asked for and 1.95 for the tremor. In pizza time the same
  // call to shake has to end in the weaker value.
  constexpr double own_shake = 20 - 40 / 60.0, tremor = 2 - 3 / 60.0;  // the strength, less what a frame takes away
  EXPECT_NEAR(shake_after_a_frame(), own_shake, 1e-9);
  global.panic = true;
  EXPECT_NEAR(shake_after_a_frame(), tremor, 1e-9);
  make<SecretRoom>();
  EXPECT_NEAR(shake_after_a_frame(), own_shake, 1e-9) << "a secret should be free of the tremor";
}

TEST_F(CameraTest, AnOptionKeepsTheViewFromShaking) {
  shake(20, 40);
  global.option_screenshake = false;
  stage.run(1);
  EXPECT_EQ(middle(), player.x);
  global.option_screenshake = true;  // options outlast a new game
}

TEST_F(CameraTest, AShakeDrawsNothingFromTheChanceOfPlay) {
  Chance as_before = chance;
  shake(200, 40);
  stage.run(1);
  EXPECT_NE(middle(), player.x);
  // Both generators give their next number here. Had the shake drawn one from `chance`, the copy
  // would be behind and the two would differ.
  EXPECT_EQ(chance.real(0, 1), as_before.real(0, 1));
}

TEST_F(CameraTest, GlidesToATargetAndThenFollowsThePlayerAgain) {
  stage.run(1);
  Instance& target = make<SecretRoom>(player.x + 300, player.y);  // any instance will do
  camera.followtarget = target;
  camera.state = camera.glides;
  stage.run(10);
  EXPECT_EQ(middle(), player.x + 10 * camera.followspeed);
  stage.run(21);  // the rest of the way
  EXPECT_EQ(camera.state, camera.follows);
}

TEST_F(CameraTest, AGlideEndsWithItsRoom) {
  stage.run(1);
  camera.followtarget = player;
  camera.state = camera.glides;
  stage.enter("next");
  EXPECT_EQ(camera.state, camera.follows);
}

TEST_F(CameraTest, ShowsTheBallAndTheGolferUntilTheBallIsGone) {
  auto& ball = make<obj_pizzaball>(player.x + 400, player.y);
  camera.targetgolf = ball;
  camera.step();
  // The middle between the ball and the golfer, half of 400.
  EXPECT_EQ(middle(), player.x + 200);
  remove(ball);
  // The test leaves targetgolf as it was, so the camera has to notice by itself that the ball is
  // gone.
  camera.step();
  EXPECT_EQ(middle(), player.x);
}

}  // namespace
