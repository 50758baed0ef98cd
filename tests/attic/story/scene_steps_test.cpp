/*
 * Runs lists of cutscene steps and looks at what they leave behind. Steps run in order, so a later
 * one can rely on what an earlier one has made or changed. `frames_of` plays a list to its end and
 * tells how long it took, while the first test starts its scene directly to watch each frame.
 */
#include "attic/story/scene_steps.h"

#include "level/objects/passages/fade.h"
#include "sprites.h"
#include "story/films/introprop.h"
#include "tests/story/cutscene.h"

TEST_F(Cutscene, ASceneGoesOnInTheNextRoomAfterOneFade) {
  // The invisible player is the sign that the step after the change of room was still carried out.
  do_dialog_cutscene({cutscene_change_room(add_empty_room("elsewhere")), cutscene_set_player_visible(false)});
  stage.play("none*100", [](const obj_player1&) { EXPECT_LE(count<obj_fadeout>(), 1); });
  EXPECT_EQ(current_room().name(), "elsewhere");
  EXPECT_FALSE(player.visible);
  EXPECT_FALSE(exists<obj_fadeout>());
  EXPECT_FALSE(exists<obj_cutscene_handler>());
}

TEST_F(Cutscene, TheParkedSecondPlayerTakesNoPart) {
  auto& second = make<obj_player2>(-500, -500);
  constexpr double goal = 100;
  // From 400 to 100, a lerp by 0.1 leaves 300 pixels, then 270, then 243. It nears the goal
  // without quite reaching it, hence the tolerance below.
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
  // The steps find the prop by its kind, so creating it must come first. The last step ends only
  // when the prop, moving left, meets the player.
  const int frames = frames_of({cutscene_instance_create(prop, begins_at, height, -1),
                                cutscene_move_actor(prop, glides_to, height, 0.2),
                                cutscene_set_sprite(prop, spr_tutorialgranny_sleep, 0.5, -1),
                                cutscene_waitfor_sprite(prop),
                                cutscene_set_hsp(prop, -10),
                                cutscene_check_collision(prop, obj_player::kind)});
  EXPECT_LT(frames, 80);
  EXPECT_TRUE(stage.find<obj_introprop>().overlaps(player));
}
