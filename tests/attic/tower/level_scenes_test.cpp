#include "attic/tower/level_scenes.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "tests/story/playback.h"

using LevelScenes = Cutscene;

TEST_F(LevelScenes, ABeatenLevelChangesTheHubAndIsRemembered) {
  make<obj_knightplatform>(300, 60).y_to = 10;  // rises 50 pixels, in 10 frames
  player.backtohubstartx = 500;
  player.backtohubstarty = player.y;
  EXPECT_EQ(frames_of({cutscene_medieval_start(), cutscene_medieval_start2(), cutscene_medieval_middle(),
                  cutscene_level_end("medieval")}), 10 + 3);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_EQ(player.x, 500);
  EXPECT_TRUE(global.medievalcutscene);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "medieval"));
}

TEST_F(LevelScenes, ThePinballRideEndsWithOrWithoutItsMachine) {
  EXPECT_EQ(frames_of({cutscene_superpinball_middle(), cutscene_farm_middle(), cutscene_medieval_middle()}), 3)
      << "a step that finds nothing to move takes a frame";
  make<obj_superpinballmachine>(400, 80);
  EXPECT_LT(frames_of({cutscene_superpinball_start(), cutscene_superpinball_middle(), cutscene_superpinball_middle2(),
                  cutscene_superpinball_end()}), 100);
  EXPECT_LE(player.x, 0);
  EXPECT_NE(player.state, states::actor);
  EXPECT_TRUE(global.pubcutscene);
}
