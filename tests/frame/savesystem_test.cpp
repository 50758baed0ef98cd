/*
 * Plays slots through loading, changing, saving and leaving, and compares the store with the files
 * after a fixed number of frames. A request only asks for work, which the store does in the frames
 * that follow. `run` completes the work of the disk before each frame, so the tests can tell how
 * far a save has come. `global.currentsavefile` chooses the slot for a load, `ini_str` holds the
 * game in play, and `ini_str_options` the options that all slots share.
 */
#include "engine/app.h"
#include "level/cycle/story_flags.h"
#include "menus/achievements/achievements.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/frame/saves.h"

TEST_F(Saves, TenRequestsInAFrameWriteItsLastStateOnce) {
  load(2);
  for (int i = 0; i < 10; ++i) gamesave_async_save();
  gamesave_async_save_options();
  // Changed after the requests but before the frame, so it still belongs to the save: the text is
  // fixed in the frame, not at the request.
  savesystem().ini_str.set("Highscore", "entrance", 5000);
  global.file_minutes = 7;
  run(1);
  EXPECT_EQ(savesystem().state, obj_savesystem::saving);
  savesystem().ini_str.set("Highscore", "entrance", 1);  // too late for the save that is under way
  run(3);
  EXPECT_EQ(savesystem().state, obj_savesystem::idle);
  EXPECT_EQ(writes, 2) << "one for the slot, and one for the options";
  EXPECT_EQ(on_disk(2).number("Highscore", "entrance"), 5000);
  EXPECT_EQ(on_disk(2).number("Game", "minutes"), 7);
  EXPECT_FALSE(savesystem().ini_str.has("Game", "minutes")) << "the play time should go only into the file";
  EXPECT_TRUE(text_on_disk(2).ends_with('\0'));
}

TEST_F(Saves, EndingTheGameSavesChangesWithoutARequest) {
  load(2);
  savesystem().ini_str.set("cutscene", "gnome", true);
  // Only the first round has something to write. The other two must find nothing changed, or
  // `writes` would exceed 1.
  for (int i = 0; i < 3; ++i) {
    savesystem().save_until_done();
    run(2);
  }
  EXPECT_TRUE(on_disk(2).flag("cutscene", "gnome"));
  EXPECT_EQ(writes, 1);
}

TEST_F(Saves, ThePlayTimeIsSavedAlsoIfNothingElseHasChanged) {
  put(path(1), with_end_mark("[Game]\nminutes=12\n"));
  load(1);
  EXPECT_EQ(global.file_minutes, 12) << "a game that is closed at once should keep its time";
  global.file_minutes = 20;
  // The clock moves on in each round, so waiting for a moment without changes would never end. The
  // limit of ten frames makes such a wait fail instead of hang.
  for (int frames = 0; frames < 10 && !savesystem().save_until_done(); ++frames) {
    run(1);
    ++global.file_minutes;
  }
  EXPECT_TRUE(savesystem().all_written()) << "the clock runs on, but the program should end";
  // The time is that of the first call, not of the rounds after it.
  EXPECT_EQ(on_disk(1).number("Game", "minutes"), 20);

  global.file_minutes = 30;
  // Entering the title saves the time without any request.
  enter_empty_room("Realtitlescreen");
  run(3);
  EXPECT_EQ(on_disk(1).number("Game", "minutes"), 30);
}

TEST_F(Saves, GoingBackToTheTitleLosesNothingAndTouchesNoOtherSlot) {
  load(3);
  savesystem().ini_str.set("Game", "palette", 4);
  gamesave_async_save();
  run(1);
  savesystem().ini_str.set("Game", "palette", 5);
  gamesave_async_save();  // waits until the first save is written
  enter_empty_room("Realtitlescreen");
  // The last save of slot 3 is still waiting here. It must go to the slot it was made for and not
  // to the one that is chosen now.
  global.currentsavefile = 1;
  EXPECT_TRUE(savesystem().ini_str.empty());
  gamesave_async_save();  // no game is being played now
  run(4);
  EXPECT_EQ(on_disk(3).number("Game", "palette"), 5);
  EXPECT_EQ(files::read(path(1)).found, files::Found::missing);
}

TEST_F(Saves, ALoadWaitsForTheSaveBeforeIt) {
  put(path(1), with_end_mark("[cutscene]\nwar=1\n[Treasure]\nminigolf=1\n"));
  load(2);
  savesystem().ini_str.set("Game", "palette", 9);
  gamesave_async_save();
  // If this load overtook the save, it would read the disk without palette 9 and lose the change.
  gamesave_async_load();  // requested while the save is still being written
  run(3);
  EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 9);
  // Slot 1 knows this scene, so knowing it here would mean that the wrong file was read.
  EXPECT_FALSE(story_knows(global.warcutscene));
  EXPECT_FALSE(shows_message());
}

TEST_F(Saves, TheSlotThatIsChosenLastIsLoaded) {
  put(path(1), with_end_mark("[cutscene]\nwar=1\n"));
  begin_to_load(3);
  load(1);  // before slot 3 was loaded
  EXPECT_EQ(savesystem().slot, 1);
  EXPECT_TRUE(story_knows(global.warcutscene));
}

TEST_F(Saves, ASlotInPlayIsLeftAloneByAnotherCopyOfTheGame) {
  // Tries to take the lock as a second copy of the game would. A lock that is not stored is given
  // up again at once, so the checks below do not block the slot.
  const auto other_copy = [] { return files::Lock::take(path(2)); };
  put(path(2), with_end_mark("[Game]\npalette=7\n"));
  auto theirs = other_copy();
  load(2);
  // Slot 0 means that no game is in play.
  EXPECT_EQ(savesystem().slot, 0);
  EXPECT_TRUE(shows_message());
  EXPECT_FALSE(savesystem().delete_slot(2));
  EXPECT_EQ(last_words_of_saves(), "") << "closing the game at once should not repeat the message";

  theirs.reset();
  load(2);
  EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
  gamesave_async_save();
  enter_empty_room("Realtitlescreen");
  // If the lock went with the game, another copy could load the slot before its last save had
  // arrived.
  EXPECT_FALSE(other_copy()) << "the last save of the slot should still be on its way";
  run(3);
  EXPECT_TRUE(other_copy());
}

TEST_F(Saves, ACrashStillWritesARequestedSave) {
  load(1);
  savesystem().ini_str.set("Highscore", "entrance", 5000);
  gamesave_async_save();
  // No frame runs after the request, so this call has to write the save itself.
  save_before_a_crash();
  EXPECT_EQ(on_disk(1).number("Highscore", "entrance"), 5000);
}

TEST_F(Saves, TheGameDoesNotEndBeforeEverythingIsWritten) {
  load(1);
  gamesave_async_save();
  int waited = 0;
  for (; !app::finish_saving(); ++waited) run(1);
  // If the first answer were yes, the test would not show that the game waits.
  EXPECT_GT(waited, 0);
  EXPECT_TRUE(on_disk(1).has("Game", "percent"));
}

TEST_F(Saves, AchievementsLiveInTheSlotOfTheirGame) {
  auto& tracker = make<obj_achievementtracker>();
  // The nine sheep stand for what an earlier game has left in the tracker; loading a new game has
  // to clear them.
  tracker.achievements_notify = {
      {.name = "farm1", .variables = {{"sheep", {.value = 9, .save = true}}}},
  };
  auto& farm = tracker.achievements_notify[0];
  load(1);
  EXPECT_EQ(farm.variables["sheep"].value, 0) << "a new game should begin without sheep";

  farm.variables["sheep"].value = 7;
  // `unlocked` is read from this entry when the slot is loaded, which is why it is true again at
  // the end.
  savesystem().ini_str.set("achievements", "farm1", true);
  freeze(tracker);  // as by the pause menu: what it has counted must be saved all the same
  gamesave_async_save();
  run(2);
  load(2);
  EXPECT_EQ(farm.variables["sheep"].value, 0);
  EXPECT_FALSE(farm.unlocked);
  load(1);
  EXPECT_EQ(farm.variables["sheep"].value, 7);
  EXPECT_TRUE(farm.unlocked);
}

TEST_F(Saves, OptionsSurviveAFreshStart) {
  savesystem().ini_str_options.set("Option", "lang", "fr");
  gamesave_async_save_options();
  // The options must be on the disk before the restart, as the new store knows only what it reads
  // there.
  run(3);
  restart_game();
  EXPECT_EQ(savesystem().ini_str_options.text("Option", "lang"), "fr");
}

TEST_F(Saves, ASecondStoreRemovesItself) {
  // The fixture has already made the first store.
  make<obj_savesystem>();
  EXPECT_EQ(count<obj_savesystem>(), 1);
}

TEST_F(Saves, TheGameBeginsOnceItsSlotIsLoaded) {
  auto& player = make<obj_player1>();
  put(path(2), with_end_mark("[Tutorial]\nfinished=1\n"
                             "[Game]\npalette=12\npalettetexture=war\nminutes=12\nseconds=30.5\n"));
  // The load is only requested here. The loading room has to wait for it and then lead on to the
  // entrance hall by itself.
  begin_to_load(2);
  enter_empty_room("hub_loadingscreen");
  add_empty_room("tower_entrancehall");
  run(60);
  EXPECT_EQ(current_room().name(), "tower_entrancehall");
  EXPECT_EQ(player.targetDoor, "A");
  EXPECT_EQ(player.paletteselect, 12);
  // The save holds the word "war", which loading turns into a sprite.
  EXPECT_EQ(global.palettetexture, spr_pattern_war);
  EXPECT_EQ(global.file_minutes, 12);
  EXPECT_EQ(global.file_seconds, 30.5);
}

TEST_F(Saves, AGameThatCannotBeReadLeadsBackToTheTitle) {
  make<obj_player1>();
  // This text has neither a section nor an end mark.
  put(path(2), "no save at all");
  add_empty_room("Realtitlescreen");
  begin_to_load(2);
  enter_empty_room("hub_loadingscreen");
  run(5);
  EXPECT_EQ(current_room().name(), "Mainmenu") << "the title should lead on to its menu";
}
