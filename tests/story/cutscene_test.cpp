#include "story/cutscene.h"

#include "level/objects/passages/fade.h"
#include "sprites.h"
#include "story/films/introprop.h"
#include "tests/story/cutscene.h"

namespace {

Room add_empty_room(const char* name) {
  add_room(room_of_terrain(room_named(name), {"....", "....", "####"}));
  return room_named(name);
}

TEST_F(Cutscene, EachStepTakesItsNumberOfFrames) {
  const Kind& nobody = obj_introprop::kind;  // there is no such actor
  const struct {
    const char* what;
    std::vector<cutscene_step> steps;
    int frames;
  } cases[] = {
      {"a wait", {cutscene_wait(2)}, 2},
      {"a wait of nothing, and two longer ones", {cutscene_wait(0), cutscene_wait(30), cutscene_wait(3)}, 1 + 30 + 3},
      {"steps that find nothing to do", {cutscene_set_hsp(nobody, 1), cutscene_waitfor_dialog()}, 2},
      {"an empty scene, which would bar the pause for ever", {}, 1},
      {"a wait, and a step that is missing", {cutscene_wait(1), nullptr}, 2},
      {"a missing actor, who is waited for", {cutscene_waitfor_sprite(nobody)}, patience},
  };
  for (const auto& c : cases) EXPECT_EQ(frames_of(c.steps), c.frames) << c.what;
}

TEST_F(Cutscene, ALoopBeginsAgainInTheNextFrame) {
  int rounds = 0;
  const auto count_round = [&](obj_cutscene_handler& runner) {
    ++rounds;
    runner.cutscene_end_action();
  };
  do_dialog_cutscene({count_round, cutscene_wait(2)}).loop = true;
  stage.run(7);  // the rounds begin in frames 1, 4 and 7
  EXPECT_EQ(rounds, 3);
}

TEST_F(Cutscene, ASecondSceneEndsAtOnceExceptInTheForest) {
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

TEST_F(Cutscene, ASceneGoesOnInTheNextRoomAfterOneFade) {
  do_dialog_cutscene({cutscene_change_room(add_empty_room("elsewhere")), cutscene_set_player_visible(false)});
  stage.play("none*100", [](const obj_player1&) { EXPECT_LE(count<obj_fadeout>(), 1); });
  EXPECT_EQ(current_room().name(), "elsewhere");
  EXPECT_FALSE(player.visible);
  EXPECT_FALSE(exists<obj_fadeout>());
  EXPECT_FALSE(exists<obj_cutscene_handler>());
}

TEST_F(Cutscene, ThePlayerWalksToHisPlaceOrUpToAWall) {
  constexpr double pace = 4, near_enough = 6;  // pixels a frame, and pixels
  const auto walk_to = [&](double x) {
    return frames_of({cutscene_set_player_actor(), cutscene_move_player(obj_player::kind, x, pace, near_enough)});
  };
  for (double x : {400.0, 200.0}) {
    const int way = sign(x - player.x);
    EXPECT_LT(walk_to(x), 100);
    EXPECT_NEAR(player.x, x, near_enough);
    EXPECT_EQ(player.xscale, way);
    EXPECT_EQ(player.hsp, 0);
  }
  constexpr double behind_the_wall = 5000, left_of_the_wall = 639;
  EXPECT_LT(walk_to(behind_the_wall), 150);
  EXPECT_NEAR(player.box().right, left_of_the_wall, pace);
}

TEST_F(Cutscene, TheParkedSecondPlayerTakesNoPart) {
  auto& second = make<obj_player2>(-500, -500);
  constexpr double goal = 100;
  frames_of({cutscene_set_player_actor(), cutscene_player_float(true), cutscene_set_player_pos(400, 20),
             cutscene_player_pos_lerp(goal, 30, 0.1)});
  EXPECT_EQ(player.state, states::actor);
  EXPECT_NEAR(player.x, goal, 4);
  EXPECT_NE(second.state, states::actor);
  EXPECT_LT(second.x, 0);
  EXPECT_TRUE(second.float_) << "he should not fall out of his parking place either";
}

TEST_F(Cutscene, PropsAreMadeMovedAndWaitedFor) {
  Kind& prop = obj_introprop::kind;
  constexpr double begins_at = 500, glides_to = 300, height = 50;
  const int frames = frames_of({cutscene_instance_create(prop, begins_at, height, -1),
                                cutscene_move_actor(prop, glides_to, height, 0.2),
                                cutscene_set_sprite(prop, spr_tutorialgranny_sleep, 0.5, -1),
                                cutscene_waitfor_sprite(prop),
                                cutscene_set_hsp(prop, -10),
                                cutscene_check_collision(prop, obj_player::kind)});
  EXPECT_LT(frames, 80);
  EXPECT_TRUE(stage.find<obj_introprop>().overlaps(player));
}

}  // namespace
