#include "attic/tower/level_scenes.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "tests/story/playback.h"

using LevelScenes = Cutscene;

TEST_F(LevelScenes, ABeatenLevelChangesTheHubAndIsRemembered) {
  make<obj_knightplatform>(300, 60).y_to = 10;
  player.backtohubstartx = 500;
  player.backtohubstarty = player.y;
  EXPECT_EQ(play({cutscene_medieval_start(), cutscene_medieval_start2(), cutscene_medieval_middle(),
                  cutscene_level_end("medieval")}), 13);
  EXPECT_TRUE(player.state == states::normal && player.x == 500);
  EXPECT_TRUE(global.medievalcutscene && savesystem().ini_str.flag("cutscene", "medieval"));
}

TEST_F(LevelScenes, ThePinballRideEndsWithOrWithoutItsMachine) {
  EXPECT_EQ(play({cutscene_superpinball_middle(), cutscene_farm_middle(), cutscene_medieval_middle()}), 3);
  make<obj_superpinballmachine>(400, 80);
  EXPECT_LT(play({cutscene_superpinball_start(), cutscene_superpinball_middle(), cutscene_superpinball_middle2(),
                  cutscene_superpinball_end()}), 100);
  EXPECT_TRUE(player.x <= 0 && player.state != states::actor && global.pubcutscene);
}
