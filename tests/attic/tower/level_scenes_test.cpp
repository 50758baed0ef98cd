/*
 * Runs the steps of the level scenes one list at a time and checks how long they take, where
 * things end up and which story is noted. What a step moves is made by the test beforehand. Where
 * there is nothing to move, the step still has to finish, or the scene would never end.
 */
#include "attic/tower/level_scenes.h"

#include "attic/tower/pinball_ride.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "tests/story/cutscene.h"

using LevelScenes = Cutscene;

TEST_F(LevelScenes, PlatformsRiseFivePixelsAFrame) {
  constexpr int from = 60, to = 10;
  auto& platform = make<obj_knightplatform>(300, from);
  platform.y_to = to;
  // From 60 to 10 are 50 pixels, at 5 a frame 10 frames. The step has to end in the very frame of
  // the arrival.
  EXPECT_EQ(frames_of({cutscene_medieval_middle()}), (from - to) / 5);
  EXPECT_EQ(platform.y, to);
}

TEST_F(LevelScenes, AStepThatFindsNothingToMoveTakesOneFrame) {
  EXPECT_EQ(frames_of({cutscene_farm_middle()}), 1) << "no queue of hens";
  EXPECT_EQ(frames_of({cutscene_medieval_middle()}), 1) << "no platform";
  EXPECT_EQ(frames_of({cutscene_superpinball_middle()}), 1) << "no pinball machine";
}

TEST_F(LevelScenes, TheEndIsSavedAndPutsThePlayerWhereHeLeftTheHub) {
  constexpr double left_hub_at = 500;  // x
  // The place to return to must be set before the scene, as its last step puts the player there.
  player.backtohubstartx = left_hub_at;
  player.backtohubstarty = player.y;
  frames_of({cutscene_medieval_start(), cutscene_medieval_start2(), cutscene_level_end("medieval")});
  EXPECT_EQ(player.state, states::normal);
  EXPECT_EQ(player.x, left_hub_at);
  EXPECT_TRUE(global.medievalcutscene);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "medieval"));
}

TEST_F(LevelScenes, ThePinballMachineTakesThePlayerOutOfTheRoom) {
  make<obj_superpinballmachine>(400, 80);
  const int frames = frames_of({cutscene_superpinball_start(), cutscene_superpinball_middle(),
                                cutscene_superpinball_middle2(), cutscene_superpinball_end()});
  EXPECT_LT(frames, 100);
  // He has left by the left edge, where x is 0.
  EXPECT_LE(player.x, 0);
  EXPECT_NE(player.state, states::actor);
  EXPECT_TRUE(global.pubcutscene);
}
