#include "attic/tower/level_scenes.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "tests/story/playback.h"

using LevelScenes = Cutscene;

TEST_F(LevelScenes, ABeatenLevelChangesTheHubAndIsRemembered) {
  constexpr int from = 60, to = 10, speed = 5;  // of the platform that rises
  make<obj_knightplatform>(300, from).y_to = to;
  constexpr int rise = (from - to) / speed, other_steps = 3;  // frames: each other step takes one
  player.backtohubstartx = 500;
  player.backtohubstarty = player.y;
  const int frames = frames_of({cutscene_medieval_start(), cutscene_medieval_start2(), cutscene_medieval_middle(),
                                cutscene_level_end("medieval")});
  EXPECT_EQ(frames, rise + other_steps);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_EQ(player.x, 500);
  EXPECT_TRUE(global.medievalcutscene);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "medieval"));
}

TEST_F(LevelScenes, ThePinballRideEndsWithOrWithoutItsMachine) {
  // Each of these steps moves something that is not there: the machine, the queue of hens, the platforms.
  const int frames_without =
      frames_of({cutscene_superpinball_middle(), cutscene_farm_middle(), cutscene_medieval_middle()});
  EXPECT_EQ(frames_without, 3) << "a step that finds nothing to move takes a frame";
  make<obj_superpinballmachine>(400, 80);
  const int frames = frames_of({cutscene_superpinball_start(), cutscene_superpinball_middle(),
                                cutscene_superpinball_middle2(), cutscene_superpinball_end()});
  EXPECT_LT(frames, 100);
  EXPECT_LE(player.x, 0) << "the player bounces out of the room";
  EXPECT_NE(player.state, states::actor);
  EXPECT_TRUE(global.pubcutscene);
}
