// Saves that are damaged, and disks that cannot be read or written.

#include "frame/languages.h"
#include "tests/frame/saves.h"

TEST_F(Saves, ADamagedFileIsKeptAndUsedAsFarAsItCanBeRead) {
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
}

// Some text editors add one.
TEST_F(Saves, ALineBreakBehindTheFinalZeroIsNoDamage) {
  put(path(2), with_final_zero("[Game]\npalette=\"8\"\n") + "\n");
  load(2);
  EXPECT_EQ(store.ini_str.number("Game", "palette"), 8);
  EXPECT_FALSE(std::filesystem::exists(path(2).native() + ".damaged1"));
}

TEST_F(Saves, AMissingFileIsANewGame) {
  load(2);
  EXPECT_EQ(store.slot, 2);
  EXPECT_TRUE(store.ini_str.empty());
  EXPECT_EQ(store.message_frames, 0);
}

TEST_F(Saves, ADamagedFileStaysInItsPlaceUntilTheRepairedOneIsWritten) {
  const std::string damaged = "[Game]\npalette=\"7\"\nminu";
  put(path(2), damaged);
  const files::Path in_the_way = path(2).native() + ".new";
  std::filesystem::create_directory(in_the_way);
  for (int start = 0; start < 3; ++start) {
    if (start > 0) remove(savesystem());  // the game ends, and starts again with a new store
    load(2);
    EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
    EXPECT_TRUE(savesystem().disk_refuses());
    EXPECT_EQ(files::read(path(2)).text, damaged);
  }
  std::filesystem::remove(in_the_way);
  run(next_try);
  EXPECT_TRUE(files::read(path(2)).text.ends_with('\0'));
  EXPECT_EQ(files::read(path(2).native() + ".damaged1").text, damaged);
  EXPECT_FALSE(std::filesystem::exists(path(2).native() + ".damaged2")) << "one copy is enough";
}

TEST_F(Saves, AFileThatCannotBeDeletedIsReported) {
  put(path(1) / "in the way", "");
  EXPECT_FALSE(store.delete_slot(1));
  EXPECT_GT(store.message_frames, 0);
}

// A folder in which the path of a save is as long as the system allows, so that nothing can be added to its name.
static files::Path folder_with_longest_path() {
  constexpr std::size_t longest_path = 4090;
  const std::size_t wanted = longest_path - std::string_view("/saves/saveData2.ini").size();
  files::Path folder = files::save_folder();
  while (folder.native().size() < wanted - 200) folder /= std::string(100, 'a');
  const std::size_t missing = wanted - folder.native().size() - 1;  // behind one more "/"
  return folder / std::string(missing, 'a');
}

TEST_F(Saves, ADamagedFileThatCannotBeKeptIsReportedAndLeftAlone) {
  files::set_save_folder(folder_with_longest_path());
  put(path(2), "[Game]\npalette=7\n");
  load(2);
  gamesave_async_save();
  run(3);
  EXPECT_EQ(store.slot, 0);
  EXPECT_GT(store.message_frames, 0);
  EXPECT_EQ(files::read(path(2)).text, "[Game]\npalette=7\n");
}

// The files are links to a disk, which can be unplugged. They must not be renamed as damaged.
struct SavesOnADisk : Saves {
  const files::Path disk = files::save_folder() / "disk", unplugged = files::save_folder() / "unplugged";
  const files::Path options = files::save_folder() / "saveData.ini";

  SavesOnADisk() {
    put(disk / "options.ini", with_final_zero("[Palettes]\nwar=1\n[Option]\nhud=0\n"));
    put(disk / "two.ini", with_final_zero("[Game]\npalette=7\n"));
    put(path(1), "");
    std::filesystem::create_symlink(disk / "options.ini", options);
    std::filesystem::create_symlink(disk / "two.ini", path(2));
  }
  void unplug() { std::filesystem::rename(disk, unplugged); }
  void plug_in() { std::filesystem::rename(unplugged, disk); }
};

TEST_F(SavesOnADisk, ComeBackWithItAndKeepWhatWasWonWithoutThem) {
  unplug();
  remove(store);  // the game starts again: from here on, `savesystem()` is its new store
  load(2);
  EXPECT_EQ(savesystem().slot, 0);
  EXPECT_GT(savesystem().message_frames, 0);

  savesystem().ini_str_options.set("Palettes", "farm", 1);
  gamesave_async_save_options();
  run(100);
  EXPECT_TRUE(savesystem().disk_refuses()) << "the player should be told";

  save_before_a_crash();
  EXPECT_TRUE(std::filesystem::is_symlink(options));
  EXPECT_TRUE(std::filesystem::is_symlink(path(2)));

  plug_in();
  run(next_try);
  EXPECT_FALSE(savesystem().disk_refuses());
  const Ini kept(files::read(disk / "options.ini").text);
  EXPECT_TRUE(kept.flag("Palettes", "war"));
  EXPECT_TRUE(kept.flag("Palettes", "farm")) << "it was won while the disk was away";
  EXPECT_FALSE(kept.flag("Option", "hud", true));
  load(2);
  EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
}

TEST_F(Saves, AFailedWriteIsRepeatedAndTheIconStaysUntilItSucceeds) {
  load(1);
  put(files::save_folder() / "saves", "in the way");
  gamesave_async_save();
  run(200);
  EXPECT_TRUE(store.disk_refuses());
  EXPECT_TRUE(store.showicon);
  EXPECT_GT(store.icon_alpha, 1) << "the icon should not fade yet";
  int idle_frames = 0;
  for (int i = 0; i < 60; ++i) {
    run(1);
    idle_frames += store.state == obj_savesystem::idle;
  }
  EXPECT_GT(idle_frames, 50) << "between two tries, nothing should have to wait for the store";

  std::filesystem::remove(files::save_folder() / "saves");
  int waited = 0, fading = 0;
  for (; store.disk_refuses() && waited < 100; ++waited) run(1);
  EXPECT_TRUE(on_disk(1).has("Game", "percent"));
  EXPECT_LE(waited, next_try);
  for (; store.showicon && fading < 100; ++fading) run(1);
  EXPECT_EQ(fading, 60) << "the icon should stay for a moment, and then fade";
}
