#include "frame/savesystem.h"

#include <gtest/gtest.h>

#include "engine/app.h"
#include "engine/room.h"
#include "frame/languages.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "menus/achievements/achievements.h"
#include "player/core/player.h"
#include "sprites.h"

struct Saves : testing::Test {
  static constexpr int next_try = 62;  // frames after which a write that the disk has refused is repeated
  obj_savesystem& store = savesystem();
  inline static int writes;  // files that were written: the log has a line for each

  Saves() {
    writes = 0;
    set_log_listener([](std::string_view line) { writes += line.starts_with("Save status: 1"); });
  }
  ~Saves() {
    set_log_listener(nullptr);
    empty_world();
    global = {};
  }

  // Runs frames, each with all work of the disk done before it.
  void run(int frames) {
    for (int i = 0; i < frames; ++i) {
      files::finish();
      run_frame();
    }
  }
  void load(int slot) {
    global.currentsavefile = slot;
    gamesave_async_load();
    run(3);
  }
  static void add(std::string_view name) {
    RoomData room;
    room.room = room_named(name);
    add_room(room);
  }
  void enter(std::string_view name) {
    add(name);
    go_to_room(room_named(name));
    run_frame();
  }
  static files::Path path(int slot) {
    return files::save_folder() / "saves" / ("saveData" + std::to_string(slot) + ".ini");
  }
  static Ini on_disk(int slot) { return Ini(files::read(path(slot)).text); }
  static std::string with_final_zero(std::string text) { return text + '\0'; }
  static void put(const files::Path& path, std::string text) {
    files::write(path, text);
    files::finish();
  }
};

TEST_F(Saves, TenRequestsInAFrameWriteItsLastStateOnce) {
  load(2);
  for (int i = 0; i < 10; ++i) gamesave_async_save();
  gamesave_async_save_options();
  store.ini_str.set("Highscore", "entrance", 5000);
  global.file_minutes = 7;
  run(1);
  EXPECT_EQ(store.state, obj_savesystem::saving);
  store.ini_str.set("Highscore", "entrance", 1);  // too late for the save that is under way
  run(3);
  EXPECT_EQ(store.state, obj_savesystem::idle);
  EXPECT_EQ(writes, 2);
  EXPECT_EQ(on_disk(2).number("Highscore", "entrance"), 5000);
  EXPECT_EQ(on_disk(2).number("Game", "minutes"), 7);
  EXPECT_FALSE(store.ini_str.has("Game", "minutes")) << "the play time should go only into the file";
  EXPECT_TRUE(files::read(path(2)).text.ends_with('\0'));
}

TEST_F(Saves, EndingTheGameSavesChangesWithoutARequest) {
  load(2);
  store.ini_str.set("cutscene", "gnome", true);
  for (int i = 0; i < 3; ++i) {
    store.save_before_end();
    run(2);
  }
  EXPECT_TRUE(on_disk(2).flag("cutscene", "gnome"));
  EXPECT_EQ(writes, 1);
}

TEST_F(Saves, GoingBackToTheTitleLosesNothingAndTouchesNoOtherSlot) {
  load(3);
  store.ini_str.set("Game", "palette", 4);
  gamesave_async_save();
  run(1);
  store.ini_str.set("Game", "palette", 5);
  gamesave_async_save();  // waits until the first save is written
  enter("Realtitlescreen");
  global.currentsavefile = 1;
  EXPECT_TRUE(store.ini_str.empty());
  gamesave_async_save();  // no game is being played now
  run(4);
  EXPECT_EQ(on_disk(3).number("Game", "palette"), 5);
  EXPECT_EQ(files::read(path(1)).found, files::Found::missing);
}

TEST_F(Saves, ALoadWaitsForTheSaveBeforeIt) {
  put(path(1), with_final_zero("[cutscene]\nwar=1\n[Treasure]\nminigolf=1\n"));
  load(2);
  store.ini_str.set("Game", "palette", 9);
  gamesave_async_save();
  gamesave_async_load();  // requested while the save is still being written
  run(3);
  EXPECT_EQ(store.ini_str.number("Game", "palette"), 9);
  EXPECT_FALSE(story_knows(global.warcutscene, "war"));
  EXPECT_EQ(store.message_frames, 0);
}

TEST_F(Saves, TheSlotThatIsChosenLastIsLoaded) {
  put(path(1), with_final_zero("[cutscene]\nwar=1\n"));
  global.currentsavefile = 3;
  gamesave_async_load();
  load(1);  // before slot 3 was loaded
  EXPECT_EQ(store.slot, 1);
  EXPECT_TRUE(story_knows(global.warcutscene, "war"));
}

TEST_F(Saves, OnlyAMissingFileIsANewGame) {
  scr_get_languages();
  const std::string zeros(4096, '\0');
  const struct {
    const char* what;
    std::string text;
    int slot = 0;  // the slot in play after the load; 0: none
    double palette = 1;
    const char* said = "is damaged";
  } cases[] = {
      {.what = "an empty file", .text = ""},
      {.what = "zeros", .text = zeros},
      {.what = "no text", .text = with_final_zero("\x93k\xE1=7\x11")},
      {.what = "another encoding", .text = "\xFF\xFE[\0G\0"},
      // It was written by a text editor, or cut off at the end of a line.
      {.what = "no final zero",
       .text = "[Game]\npalette=\"7\"\n",
       .slot = 2,
       .palette = 7,
       .said = "may be incomplete"},
      {.what = "zeros after a good beginning, which is kept",
       .text = "[Game]\npalette=\"7\"\n[Tre" + zeros,
       .slot = 2,
       .palette = 7},
  };
  int kept = 0;
  for (const auto& damaged : cases) {
    SCOPED_TRACE(damaged.what);
    put(path(2), damaged.text);
    load(2);
    ++kept;
    EXPECT_EQ(store.slot, damaged.slot);
    EXPECT_EQ(store.ini_str.number("Game", "palette", 1), damaged.palette);
    EXPECT_EQ(files::read(path(2).native() + ".damaged" + std::to_string(kept)).text, damaged.text);
    EXPECT_GT(store.message_frames, 0);
    store.message_frames = 0;
    EXPECT_NE(store.message.find(damaged.said), std::string::npos) << store.message;
  }
  const std::string line_break = "\n";  // which some editors add after the final zero
  put(path(2), with_final_zero("[Game]\npalette=\"8\"\n") + line_break);
  load(2);
  EXPECT_EQ(store.ini_str.number("Game", "palette"), 8);
  EXPECT_FALSE(std::filesystem::exists(path(2).native() + ".damaged" + std::to_string(kept + 1)));

  std::filesystem::remove(path(2));
  load(2);
  EXPECT_EQ(store.slot, 2);
  EXPECT_TRUE(store.ini_str.empty());
}

TEST_F(Saves, ADamagedFileStaysInItsPlaceUntilTheRepairedOneIsWritten) {
  const std::string damaged = "[Game]\npalette=\"7\"\nminu";
  put(path(2), damaged);
  const files::Path in_the_way = path(2).native() + ".new";
  std::filesystem::create_directory(in_the_way);
  for (int start = 0; start < 3; ++start) {
    load(2);
    EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
    EXPECT_TRUE(savesystem().disk_refuses());
    EXPECT_EQ(files::read(path(2)).text, damaged);
    if (start < 2) remove(savesystem());  // the game ends, and starts again
  }
  std::filesystem::remove(in_the_way);
  run(next_try);
  EXPECT_TRUE(files::read(path(2)).text.ends_with('\0'));
  EXPECT_EQ(files::read(path(2).native() + ".damaged1").text, damaged);
  EXPECT_FALSE(std::filesystem::exists(path(2).native() + ".damaged2")) << "one copy is enough";
}

TEST_F(Saves, AFileThatCannotBeMovedOrDeletedIsReportedAndLeftAlone) {
  put(path(1) / "in the way", "");
  EXPECT_FALSE(store.delete_slot(1));
  EXPECT_GT(store.message_frames, 0);
  store.message_frames = 0;

  // The longest path that the system takes has no room for ".damaged1".
  files::Path deep = files::save_folder();
  constexpr std::size_t longest_path = 4090;
  const std::size_t wanted = longest_path - std::string_view("/saves/saveData2.ini").size();
  while (deep.native().size() < wanted - 200) deep /= std::string(100, 'a');
  files::set_save_folder(deep / std::string(wanted - deep.native().size() - 1, 'a'));
  put(path(2), "[Game]\npalette=7\n");
  load(2);
  gamesave_async_save();
  run(3);
  EXPECT_EQ(store.slot, 0);
  EXPECT_GT(store.message_frames, 0);
  EXPECT_EQ(files::read(path(2)).text, "[Game]\npalette=7\n");
}

// The files are links to a disk that is not plugged in. They must not be renamed as damaged.
TEST_F(Saves, FilesOnAnUnpluggedDiskComeBackAndKeepWhatWasWonWithoutThem) {
  namespace fs = std::filesystem;
  const files::Path disk = files::save_folder() / "disk", unplugged = files::save_folder() / "unplugged";
  const files::Path options = files::save_folder() / "saveData.ini";
  put(disk / "options.ini", with_final_zero("[Palettes]\nwar=1\n[Option]\nhud=0\n"));
  put(disk / "two.ini", with_final_zero("[Game]\npalette=7\n"));
  put(path(1), "");
  fs::create_symlink(disk / "options.ini", options);
  fs::create_symlink(disk / "two.ini", path(2));
  fs::rename(disk, unplugged);
  remove(store);  // the game starts again

  load(2);
  EXPECT_EQ(savesystem().slot, 0);
  EXPECT_GT(savesystem().message_frames, 0);
  savesystem().ini_str_options.set("Palettes", "farm", 1);
  gamesave_async_save_options();
  run(100);
  EXPECT_TRUE(savesystem().disk_refuses()) << "the player should be told";
  save_before_a_crash();
  EXPECT_TRUE(fs::is_symlink(options) && fs::is_symlink(path(2)));

  fs::rename(unplugged, disk);
  run(next_try);
  EXPECT_FALSE(savesystem().disk_refuses());
  const Ini kept(files::read(disk / "options.ini").text);
  EXPECT_TRUE(kept.flag("Palettes", "war") && kept.flag("Palettes", "farm") && !kept.flag("Option", "hud", true));
  load(2);
  EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
}

TEST_F(Saves, ASlotInPlayIsLeftAloneByAnotherCopyOfTheGame) {
  const auto other_copy = [] { return files::Lock::take(files::save_folder() / "slot2.lock"); };
  put(path(2), with_final_zero("[Game]\npalette=7\n"));
  auto theirs = other_copy();
  load(2);
  EXPECT_EQ(store.slot, 0);
  EXPECT_GT(store.message_frames, 0);
  EXPECT_FALSE(store.delete_slot(2));

  theirs.reset();
  load(2);
  EXPECT_EQ(store.ini_str.number("Game", "palette"), 7);
  gamesave_async_save();
  enter("Realtitlescreen");
  EXPECT_FALSE(other_copy()) << "the last save of the slot should still be on its way";
  run(3);
  EXPECT_TRUE(other_copy());
}

TEST_F(Saves, ACrashStillWritesARequestedSave) {
  load(1);
  store.ini_str.set("Highscore", "entrance", 5000);
  gamesave_async_save();
  save_before_a_crash();
  EXPECT_EQ(on_disk(1).number("Highscore", "entrance"), 5000);
}

TEST_F(Saves, AFailedWriteIsRepeatedAndTheIconStaysUntilItSucceeds) {
  load(1);
  put(files::save_folder() / "saves", "in the way");
  gamesave_async_save();
  run(200);
  EXPECT_TRUE(store.disk_refuses() && store.showicon);
  EXPECT_GT(store.icon_alpha, 1) << "the icon should not fade yet";
  int idle = 0;  // between two attempts, nothing has to wait for the save system
  for (int i = 0; i < 60; ++i) {
    run(1);
    idle += store.state == obj_savesystem::idle;
  }
  EXPECT_GT(idle, 50);

  std::filesystem::remove(files::save_folder() / "saves");
  int waited = 0, fading = 0;
  for (; store.disk_refuses() && waited < 100; ++waited) run(1);
  EXPECT_TRUE(on_disk(1).has("Game", "percent"));
  EXPECT_LE(waited, next_try);
  for (; store.showicon && fading < 100; ++fading) run(1);
  EXPECT_EQ(fading, 60) << "the icon should stay for a moment, and then fade";
}

TEST_F(Saves, TheGameDoesNotEndBeforeEverythingIsWritten) {
  load(1);
  gamesave_async_save();
  int waited = 0;
  for (; !app::finish_saving(); ++waited) run(1);
  EXPECT_GT(waited, 0);
  EXPECT_TRUE(on_disk(1).has("Game", "percent"));
}

TEST_F(Saves, AchievementsLiveInTheSlotOfTheirGame) {
  auto& tracker = make<obj_achievementtracker>();
  tracker.achievements_notify = {
      {.name = "farm1", .variables = {{"sheep", {.value = 9, .save = true}}}},
  };
  auto& farm = tracker.achievements_notify[0];
  load(1);
  EXPECT_EQ(farm.variables["sheep"].value, 0) << "a new game should begin without sheep";

  farm.variables["sheep"].value = 7;
  store.ini_str.set("achievements", "farm1", true);
  freeze(tracker);  // as when the game is saved from the pause menu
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
  store.ini_str_options.set("Option", "lang", "fr");
  gamesave_async_save_options();
  run(3);
  remove(store);
  EXPECT_EQ(savesystem().ini_str_options.text("Option", "lang"), "fr");
  make<obj_savesystem>();
  EXPECT_EQ(count<obj_savesystem>(), 1) << "a second save system should remove itself";
}

TEST_F(Saves, TheGameBeginsOnceItsSlotIsLoaded) {
  auto& player = make<obj_player1>();
  put(path(2), with_final_zero("[Tutorial]\nfinished=1\n"
                               "[Game]\npalette=12\npalettetexture=war\nminutes=12\nseconds=30.5\n"));
  global.currentsavefile = 2;
  gamesave_async_load();
  enter("hub_loadingscreen");
  add("tower_entrancehall");
  run(60);
  EXPECT_EQ(current_room().name(), "tower_entrancehall");
  EXPECT_EQ(player.targetDoor, "A");
  EXPECT_EQ(player.paletteselect, 12);
  EXPECT_EQ(global.palettetexture, spr_pattern_war);
  EXPECT_EQ(global.file_minutes, 12);
  EXPECT_EQ(global.file_seconds, 30.5);
}

TEST_F(Saves, AGameThatCannotBeReadLeadsBackToTheTitle) {
  make<obj_player1>();
  put(path(2), "no save at all");
  add("Realtitlescreen");
  global.currentsavefile = 2;
  gamesave_async_load();
  enter("hub_loadingscreen");
  run(5);
  EXPECT_EQ(current_room().name(), "Mainmenu") << "the title should lead on to its menu";
}
