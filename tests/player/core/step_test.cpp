/*
 * Runs whole frames of the player's step in a small room and checks its timing and its rules: the
 * height of a jump, remembered presses, late jumps, the combo clock, standing up and spikes. Many
 * tests put him in `no_script`, so that no move of his own uses up or changes what is measured.
 * The exact numbers are part of how the game feels, and a change to the step that shifts them by
 * one frame fails here.
 */
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blows/spikes.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

constexpr int no_script = states::shuttleride;  // a state in which the player does nothing by himself

struct Step : testing::Test {
  Stage stage{{"............", "............", "............", "............", "............", "............",
               "P...........", "############"}};
  obj_player1& player = stage.player();
};

TEST_F(Step, AJumpRisesAboveFourBlocks) {
  // The first frames let him settle on the floor, so that its height is measured and not that of
  // his start.
  const double floor = stage.run(3).player().y;
  double top = floor;
  stage.hold(Key::jump);
  // y grows downwards, so the highest point of the jump is the smallest y.
  for (int i = 0; i < 60; ++i) top = std::min<double>(top, stage.run(1).player().y);
  EXPECT_EQ(floor - top, 4 * cell + 4);
  EXPECT_EQ(player.y, floor);
  // Standing still does not mean a vsp of 0: one frame's gravity is left in it.
  EXPECT_EQ(player.vsp, player.grav);
}

TEST_F(Step, APressIsRememberedForAMoment) {
  constexpr int lasts = 15;  // frames of a press of jump, the first one included
  // In this state no jump starts, which would use up the press before it runs out.
  player.state = no_script;
  stage.run(3).tap(Key::jump, Key::slap).run(1);
  EXPECT_EQ(player.input_buffer_jump, lasts - 1);
  // The first frame left 14. These 13 bring it down to 1, and one more to 0. The press of slap has
  // run out by then, as it is kept for a shorter time.
  stage.run(lasts - 2);
  EXPECT_EQ(player.input_buffer_jump, 1);
  EXPECT_EQ(player.input_buffer_slap, 0);
  stage.run(1);
  EXPECT_EQ(player.input_buffer_jump, 0);
}

TEST_F(Step, AJumpIsStillPossibleShortlyAfterTheFloorHasEnded) {
  player.state = no_script;
  stage.run(3);
  player.y -= 100;
  // The first frame off the floor is not counted in `late`.
  stage.run(1);
  int late = 0;  // frames in which a jump still counts
  while (stage.run(1).player().can_jump) ++late;
  EXPECT_EQ(late, 7);
}

TEST_F(Step, AComboEndsInFrame401) {
  player.state = no_script;
  stage.run(1);
  constexpr int never = 1000;  // frames
  auto frames_until_it_ends = [&] {
    global.combo = 7;
    global.combotime = 60;
    int frames = 0;
    // The limit ends the loop in states where the combo time stands still; the result is then
    // `never`.
    for (; global.combo && frames < never; ++frames) stage.run(1);
    return frames;
  };
  EXPECT_EQ(frames_until_it_ends(), never) << "no combo time should pass in a state that others control";
  // Each frame takes 0.15 of the 60. Rounding leaves a bit after 400 frames, which takes one more.
  for (const int state : {states::arrested, states::ghostcaught, states::normal}) {
    player.state = state;
    EXPECT_EQ(frames_until_it_ends(), 401) << states::name(state);
  }
  EXPECT_EQ(global.highest_combo, 7);
}

TEST_F(Step, ThePlayerStandsUpWhereThereIsRoom) {
  player.state = states::crouch;
  stage.hold(Key::down).run(2);
  EXPECT_EQ(player.mask, spr_crouchmask);
  auto& ceiling = make<obj_solid>(player.x - 16, player.y - 16);
  // He no longer crouches, so from here on only the block above him keeps him low.
  player.state = no_script;
  stage.run(2);
  EXPECT_EQ(player.mask, spr_crouchmask);
  remove(ceiling);
  stage.run(1);
  EXPECT_EQ(player.mask, spr_player_mask);
}

TEST_F(Step, AStateWithoutAScriptStaysUntilSomethingElseEndsIt) {
  // Numbers outside the range of the states: they too must pass through a step unchanged.
  constexpr int below_all_states = -5, above_all_states = 9999;
  for (const int state : std::vector<int>{no_script, states::staggered, below_all_states, above_all_states}) {
    player.state = state;
    stage.run(1);
    EXPECT_EQ(player.state, state) << states::name(state);
  }
}

struct AtSpikes : Step {
  AtSpikes() {
    stage.run(2);
    // Close enough to touch him, so the next frame already brings the contact.
    make<obj_spike>(player.x + 16, player.y).sprite = spr_spike;
  }
};

TEST_F(AtSpikes, APlayerIsHurtOnce) {
  stage.run(1);
  EXPECT_EQ(player.state, states::hurt);
  // He still touches the spikes. A second blow would put him back into `hurt`, so a state that
  // stays shows that there was none.
  player.state = states::staggered;
  stage.run(1);
  EXPECT_EQ(player.state, states::staggered);
}

TEST_F(AtSpikes, APlayerWhoCannotBeHurtIsThrownOff) {
  player.invtime = 60;
  player.state = states::staggered;
  stage.run(1);
  EXPECT_EQ(player.state, states::bump);
  // The spikes are on his right, so he is thrown to the left.
  EXPECT_EQ(player.hsp, -6);
}

TEST_F(AtSpikes, ARideAndNoclipGoOn) {
  // With this time running, the spikes would throw him off in other states, as the test above
  // shows; here they must not.
  player.invtime = 60;
  for (const int state : std::vector<int>{no_script, states::debugstate}) {
    player.state = state;
    stage.run(1);
    EXPECT_EQ(player.state, state) << states::name(state);
  }
}

}  // namespace
