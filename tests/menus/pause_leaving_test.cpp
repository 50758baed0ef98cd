// Restarting a level from the pause, and leaving it for the tower or the title.
#include "bosses/fight/controller.h"
#include "frame/loadingscreen.h"
#include "global.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/objects/passages/fade.h"
#include "menus/achievements/achievements.h"
#include "tests/menus/sitting.h"

namespace {

struct PauseExits : Sitting {};

TEST_F(PauseExits, LeavingWhileAFightIsRankedDoesNotRankItAgainInTheTower) {
  begin_in("boss_dizirozad", "b_dizirozad");
  // The way out of a level leads to this room, so it is set here as if the player had come from
  // the tower.
  player().backtohubroom = room_named("tower_1");
  auto& fight = the<obj_bosscontroller>();
  fight.player_hp = 0;
  fight.start_victory();
  // Gives the victory time to start the fade that ranks the level. The test has a meaning only if
  // that fade exists when the player leaves.
  play("none*60");
  ASSERT_TRUE(exists<obj_endlevelfade>());
  leave_by_pause();
  // The long wait in the tower gives a ranking that was left over time to act.
  play("none@tower_1 none*300");
  EXPECT_EQ(current_room(), "tower_1") << "a second ranking would lead to the room of ranks";
  EXPECT_FALSE(exists<obj_endlevelfade>());
}

TEST_F(PauseExits, RestartPutsTheLevelBackAtItsDoor) {
  begin_in("entrance_1", "entrance");
  const double door = player().x;
  // A known count to start from: the restart has to make 2 out of it.
  global.levelattempts = 1;
  play("right*30");
  global.collect = 500;
  global.panic = global.checkpointactive = true;
  // The numbers are arbitrary. They stand for one entry in each of the two lists that must be
  // empty of them after a restart, or the block and the enemy would stay gone.
  const Id broken_block(77), dead_enemy(78);
  global.saveroom.add(broken_block);
  global.baddieroom.add(dead_enemy);
  restart_by_pause();
  EXPECT_NEAR(player().x, door, 1);
  EXPECT_EQ(global.levelattempts, 2);
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(global.collect, 0);
  EXPECT_FALSE(global.panic);
  EXPECT_FALSE(global.checkpointactive);
  EXPECT_FALSE(global.saveroom.holds(broken_block));
  EXPECT_FALSE(global.baddieroom.holds(dead_enemy));
  EXPECT_EQ(global.leveltosave, "entrance");
}

TEST_F(PauseExits, ARestartLeadsToTheFirstDoorAlsoWhileAFadeBeginsToLoad) {
  begin_in("entrance_1", "entrance");
  const double door = player().x;
  fade_to(room_named("entrance_2"), "B", {.group_arr = {"hubgroup"}});
  the<obj_fadeout>().fadealpha = 2;  // dark enough to load in its next frame, which is that of the choice
  restart_by_pause();
  // The fade and the restart both want to load a room, so the result is checked only after the
  // loading has ended and some frames have passed.
  wait_until([] { return !exists<obj_loadingscreen>(); });
  play("none*30");
  EXPECT_EQ(current_room(), "entrance_1");
  EXPECT_NEAR(player().x, door, 1);
}

TEST_F(PauseExits, ARestartedBossFightSkipsItsIntro) {
  // A plain room with a floor under three empty rows takes the place of the boss's own, as the
  // test needs only its name and a place to stand.
  const TerrainText bare_room{"..........", "..........", "..........", "##########"};
  add_room(room_of_terrain(room_named("boss_zerodizaz"), bare_room));
  begin_in("entrance_1", "b_zerodizaz");
  // The restart goes to this room and not to the one in which the test began.
  global.leveltorestart = room_named("boss_zerodizaz");
  restart_by_pause();
  EXPECT_EQ(current_room().name(), "boss_zerodizaz");
  EXPECT_EQ(player().targetDoor, "B");
  // The flag is on after the restart, which marks the intro as already seen.
  EXPECT_TRUE(global.bossintro);
}

TEST_F(PauseExits, ExitLeadsFromALevelToTheHubAndFromThereToTheTitle) {
  begin_in("entrance_1", "entrance");
  player().backtohubroom = room_named("tower_1");
  player().backtohubstartx = 400;
  player().backtohubstarty = 300;
  global.collect = 500;
  // Up from the first entry goes round to the last, which is the exit.
  play("start none*2 up jump");  // looks around in the next frame, while the game loads
  EXPECT_TRUE(exists<obj_loadingscreen>());
  EXPECT_TRUE(pause().frozen());
  EXPECT_TRUE(player().frozen());
  wait_until([] { return current_room() == "tower_1" && !exists<obj_backtohub_fadeout>(); });
  EXPECT_FALSE(global.leveltorestart);
  EXPECT_EQ(global.leveltosave, "");
  EXPECT_EQ(global.collect, 0);
  // The pause does not open during a save, and the player has to have arrived, so both are awaited
  // before the next press.
  wait_until([] { return player().state == states::normal && savesystem().state == obj_savesystem::idle; });

  press("start up");
  // In the hub there is no level to restart, so the same last row now leads to the title.
  EXPECT_EQ(pause().pause_menu, (std::vector<std::string>{"pause_resume", "pause_options", "pause_exit_title"}));
  press("jump");
  wait_for_title();
  play("none*30");
  EXPECT_EQ(title().state, obj_mainmenu::in_the_dark);
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(pause().fade, 0);
  // Leaving has to undo the freeze of the pause for every living instance, of whatever kind, and
  // not just for the player.
  for (const Instance* one : Instance::kind.members)
    EXPECT_FALSE(one->alive() && one->frozen()) << one->own_kind().name;
}

TEST_F(PauseExits, AfterTheLastFightTheTowerOffersNoRestart) {
  begin_in("boss_zerodizazhub");
  play("none?normal right>820 none*5 up@tower_zerodizazhall none?normal none*30");
  press("start up");
  EXPECT_EQ(pause().pause_menu, (std::vector<std::string>{"pause_resume", "pause_options", "pause_exit_title"}));
}

TEST_F(PauseExits, LeavingForTheTitleCancelsAChangeOfRoom) {
  begin_in("tower_1");
  global.levelreset = true;  // as on the way home from a level
  make<obj_backtohub_fadeout>();
  leave_by_pause();
  wait_for_title();
  // Waits long enough for a change of room that was not cancelled to pull the player out of the
  // title.
  play("none*60");
  EXPECT_TRUE(exists<obj_mainmenu>()) << "the player is in " << current_room().name();
  EXPECT_FALSE(global.levelreset);
}

TEST_F(PauseExits, TheNextGameDoesNotInheritTheWayBackToTheHub) {
  begin_in("tower_1");
  // Sets the way back that the exit has to clear. The player outlives the exit, so the value would
  // otherwise reach the next game.
  remember_place_in_hub();
  leave_by_pause();
  wait_for_title();
  EXPECT_FALSE(player().backtohubroom);
}

TEST_F(PauseExits, AnUnlockJustBeforeAnExitIsSavedAndCountsOnTheTitle) {
  put(1, "[Highscore]\nentrance=9\nruin=9\nfarm=9\n");
  begin_in("tower_1");
  achievement_unlock("entrance1");
  // Leaves with no frame played in between, so the unlock has to be saved by the exit itself or on
  // the way.
  leave_by_pause();
  wait_for_title();
  play("none*10");
  EXPECT_TRUE(on_disk(1).flag("achievements", "entrance1"));
  // The scores that were in the file before must survive the saving of the achievement.
  EXPECT_TRUE(on_disk(1).has("Highscore", "farm"));
  EXPECT_EQ(global.percentage_1, 1) << "the title should show a percent for the achievement";
}

}  // namespace
