/*
 * Checks how many frames scenes take, how they repeat, what a second scene does while one is
 * running, and how a scene walks the player about. The scenes are lists of steps, run by a handler
 * on the stage of the fixture.
 */
#include "story/cutscene.h"

#include "sprites.h"
#include "story/films/introprop.h"
#include "tests/story/cutscene.h"

namespace {

TEST_F(Cutscene, EachStepTakesItsNumberOfFrames) {
  const Kind& nobody = obj_introprop::kind;  // there is no such actor
  const struct {
    const char* what;
    std::vector<cutscene_step> steps;
    int frames;
  } cases[] = {
      {"a wait", {cutscene_wait(2)}, 2},
      {"a wait of nothing, and two longer ones", {cutscene_wait(0), cutscene_wait(30), cutscene_wait(3)}, 1 + 30 + 3},
      {"steps that find nothing to do", {cutscene_set_hsp(nobody, 1), cutscene_set_sprite(nobody, spr_slope, 1, 1)}, 2},
      {"an empty scene, which would bar the pause for ever", {}, 1},
      {"a wait, and a step that is missing", {cutscene_wait(1), nullptr}, 2},
      {"a missing actor, who is waited for", {cutscene_check_collision(nobody, obj_player::kind)}, patience},
  };
  // The case that never ends must stay last: its handler lives on, and a scene begun beside it
  // would end at once.
  for (const auto& c : cases) EXPECT_EQ(frames_of(c.steps), c.frames) << c.what;
}

TEST_F(Cutscene, ALoopBeginsAgainInTheNextFrame) {
  int rounds = 0;
  const auto count_round = [&](obj_cutscene_handler& runner) {
    ++rounds;
    // Leads on to the next step. Without it this step would run again in each frame and count too
    // many rounds.
    runner.cutscene_end_action();
  };
  do_dialog_cutscene({count_round, cutscene_wait(2)}).loop = true;
  stage.run(7);  // the rounds begin in frames 1, 4 and 7
  EXPECT_EQ(rounds, 3);
}

TEST_F(Cutscene, ASecondSceneEndsAtOnceExceptInTheForest) {
  // This scene is begun once and carried through both rooms, so its wait must outlast the whole
  // test.
  do_dialog_cutscene({cutscene_wait(100)});
  static const struct {
    const char* room;
    int scenes;
  } cases[] = {{.room = "saloon_1", .scenes = 1}, {.room = "forest_4", .scenes = 2}};
  for (const auto& c : cases) {
    go_to_room(add_empty_room(c.room));
    stage.run(1);
    do_dialog_cutscene({cutscene_wait(100)}).loop = true;  // marks the second scene
    EXPECT_EQ(count<obj_cutscene_handler>(), c.scenes) << c.room;
    EXPECT_FALSE(first<obj_cutscene_handler>()->loop) << "the first scene should still be there in " << c.room;
  }
}

TEST_F(Cutscene, ThePlayerWalksToHisPlaceOrUpToAWall) {
  constexpr double pace = 4, near_enough = 6;  // pixels a frame, and pixels
  const auto walk_to = [&](double x) {
    player.state = states::actor;
    return frames_of({cutscene_move_player(obj_player::kind, x, pace, near_enough)});
  };
  for (double x : {400.0, 200.0}) {
    // Taken before the walk, which changes player.x. The first walk goes right and the second goes
    // back left.
    const int way = sign(x - player.x);
    EXPECT_LT(walk_to(x), 100);
    EXPECT_NEAR(player.x, x, near_enough);
    EXPECT_EQ(player.xscale, way);
    EXPECT_EQ(player.hsp, 0);
  }
  // The wall is column 20, and 20 * 32 = 640, so 639 is the last pixel before it. Walking on to
  // 5000 would use up the 500 frames of patience; fewer than 150 show that the scene gave up at
  // the wall.
  constexpr double behind_the_wall = 5000, left_of_the_wall = 639;
  EXPECT_LT(walk_to(behind_the_wall), 150);
  EXPECT_NEAR(player.box().right, left_of_the_wall, pace);
}

}  // namespace
