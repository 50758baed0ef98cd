// Saves that are damaged, and disks that cannot be read or written.

#include <cstring>

#include "frame/languages.h"
#include "tests/frame/saves.h"

// The path under which the first, second... damaged file of slot 2 is kept
static files::Path kept_copy(int number) { return Saves::path(2).native() + ".kept" + std::to_string(number); }

TEST_F(Saves, ADamagedFileIsKeptAndUsedAsFarAsItCanBeRead) {
  using namespace std::string_literals;  // for a text with zeros in it
  scr_get_languages();
  // The good lines lack the end mark that a complete save has, so even when all of them are
  // readable, the file counts as possibly cut off.
  const std::string zeros(4096, '\0'), good_lines = "[Game]\npalette=\"7\"\n";
  // The first four files hold nothing usable, so no slot comes into play. The last two have a
  // readable beginning, which is used: slot 2 with palette 7.
  const struct {
    const char* what;
    std::string text;
    int slot = 0;  // the slot in play after the load; 0: none
    // The same as the default that is passed to `number` below, so 1 means that no palette was
    // read.
    double palette = 1;
    const char* said = "is damaged";
  } cases[] = {
      {.what = "an empty file", .text = ""},
      {.what = "zeros", .text = zeros},
      {.what = "no text", .text = with_end_mark("\x93k\xE1=7\x11")},
      {.what = "another encoding", .text = "\xFF\xFE[\0G\0"s},
      {.what = "no final zero", .text = good_lines, .slot = 2, .palette = 7, .said = "may be incomplete"},
      {.what = "zeros after good lines", .text = good_lines + "[Tre" + zeros, .slot = 2, .palette = 7},
  };
  // The cases share one folder, and no copy may replace an earlier one, so the first file ends up
  // as ".kept1" and the sixth as ".kept6".
  for (int number = 1; const auto& damaged : cases) {
    SCOPED_TRACE(damaged.what);
    put(path(2), damaged.text);
    load(2);
    EXPECT_EQ(savesystem().slot, damaged.slot);
    EXPECT_EQ(savesystem().ini_str.number("Game", "palette", 1), damaged.palette);
    // The copy has to be the same to the last byte, zeros included.
    EXPECT_EQ(files::read(kept_copy(number)).text, damaged.text);
    EXPECT_TRUE(shows_message());
    savesystem().message_frames = 0;  // the next file needs a message of its own
    EXPECT_NE(savesystem().message.find(damaged.said), std::string::npos) << savesystem().message;
    ++number;  // the next copy is kept beside this one
  }
}

TEST_F(Saves, GarbageAmidASaveIsDamageAndIsToldOnce) {
  const std::string good = with_end_mark("[Game]\npalette=\"7\"\n[Ranks]\nwar=\"s\"\nfarm=\"p\"\nentrance=\"p\"\n");
  // Control characters, a UTF-8 sequence that is cut off, and a byte that never occurs in UTF-8.
  for (const char* garbage : {"\x01\x02\x7f", "\xE2\x82", "\xFF"}) {
    std::string damaged = good;
    // Replaces as many bytes of "war" as the garbage has, 3, 2 or 1, so the lines after it stay as
    // they were.
    damaged.replace(damaged.find("war"), std::strlen(garbage), garbage);
    put(path(2), damaged);
    load(2);
    EXPECT_TRUE(shows_message());
    // This key stands two lines behind the garbage, so reading has to go on after the damage.
    EXPECT_EQ(savesystem().ini_str.text("Ranks", "entrance"), "p");
    // Gives the store time to write the repaired file. Without it the second load would find the
    // damaged one again.
    run(3);
    savesystem().message_frames = 0;
    restart_game();
    load(2);
    EXPECT_FALSE(shows_message()) << "the file was mended";
  }
  // Three kinds of garbage, and one copy of each.
  EXPECT_TRUE(std::filesystem::exists(kept_copy(3)));
}

TEST_F(Saves, DamagedOptionsAreRepairedAndToldAsDamaged) {
  scr_get_languages();
  const files::Path options = files::save_folder() / "saveData.ini";
  const std::string at_the_start = "[Palettes]\nwar=1\n[Opt", in_play = "[Palettes]\nfarm=1\n[Opt";
  // The options are read at the start of the game, hence the restart after the file is in place.
  put(options, at_the_start);
  restart_game();
  run(3);
  EXPECT_NE(savesystem().message.find("is damaged"), std::string::npos) << savesystem().message;

  // The file is damaged a second time while the game runs. Saving must then bring together what
  // the game knew (war), what is still readable on the disk (farm) and what is new (space).
  put(options, in_play);
  savesystem().ini_str_options.set("Palettes", "space", 1);
  gamesave_async_save_options();
  run(3);
  const Ini repaired(files::read(options).text);
  for (const char* outfit : {"war", "farm", "space"}) EXPECT_TRUE(repaired.flag("Palettes", outfit)) << outfit;
  // Each of the two damaged files was kept, in the order in which they were found.
  EXPECT_EQ(files::read(options.native() + ".kept1").text, at_the_start);
  EXPECT_EQ(files::read(options.native() + ".kept2").text, in_play);
}

TEST_F(Saves, NeitherALineBreakBehindTheFinalZeroNorASectionWithoutKeysIsDamage) {
  for (const std::string& text : {with_end_mark("[Game]\npalette=\"8\"\n") + "\n", with_end_mark("[Game]\n")}) {
    put(path(2), text);
    load(2);
    EXPECT_EQ(savesystem().slot, 2);
    // The second text has the section alone, so there the key has to be absent, without the file
    // counting as damaged.
    EXPECT_EQ(savesystem().ini_str.has("Game", "palette"), text.find("palette") != std::string::npos);
    EXPECT_FALSE(std::filesystem::exists(kept_copy(1)));
  }
}

TEST_F(Saves, AMissingFileIsANewGame) {
  load(2);
  // The slot is in play, unlike after a file that exists but cannot be read, where it is 0.
  EXPECT_EQ(savesystem().slot, 2);
  EXPECT_TRUE(savesystem().ini_str.empty());
  EXPECT_FALSE(shows_message());
}

TEST_F(Saves, ADamagedFileStaysInItsPlaceUntilTheRepairedOneIsWritten) {
  const std::string damaged = "[Game]\npalette=\"7\"\nminu";
  put(path(2), damaged);
  // The repaired save is first written under this name. A folder that already has it makes every
  // try fail.
  const files::Path in_the_way = path(2).native() + ".new";
  std::filesystem::create_directory(in_the_way);
  // The same damaged file is found at three starts in a row, and each time it is usable and left
  // as it was.
  for (int start = 0; start < 3; ++start) {
    if (start > 0) restart_game();
    load(2);
    run(1);  // in which the store learns of the refusal
    EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
    EXPECT_TRUE(savesystem().disk_refuses());
    EXPECT_EQ(text_on_disk(2), damaged);
  }
  std::filesystem::remove(in_the_way);
  run(next_try);
  // The final zero shows that this is the repaired file, as the damaged one had none.
  EXPECT_TRUE(text_on_disk(2).ends_with('\0'));
  EXPECT_EQ(files::read(kept_copy(1)).text, damaged);
  EXPECT_FALSE(std::filesystem::exists(kept_copy(2))) << "one copy is enough";
}

TEST_F(Saves, AFileThatCannotBeDeletedIsReported) {
  // Makes a folder with something in it where the save should be, which cannot be deleted like a
  // file.
  put(path(1) / "in the way", "");
  EXPECT_FALSE(savesystem().delete_slot(1));
  EXPECT_TRUE(shows_message());
}

// A folder in which the path of a save is as long as the system allows, so that nothing can be added to its name.
static files::Path folder_with_longest_path() {
  constexpr std::size_t longest_path = 4090;
  // Leaves room for the part of the path that is added to the folder for slot 2.
  const std::size_t wanted = longest_path - std::string_view("/saves/saveData2.ini").size();
  files::Path folder = files::save_folder();
  while (folder.native().size() < wanted - 200) folder /= std::string(100, 'a');
  // Each step of the loop adds 101 characters, so 99 to 199 are left for the last name, which is
  // short enough for one folder. The save folder has to be shorter than `wanted` at the start, or
  // this subtraction would wrap round.
  const std::size_t missing = wanted - folder.native().size() - 1;  // behind one more "/"
  return folder / std::string(missing, 'a');
}

TEST_F(Saves, ADamagedFileThatCannotBeKeptIsReportedAndLeftAlone) {
  files::set_save_folder(folder_with_longest_path());
  put(path(2), "[Game]\npalette=7\n");
  load(2);
  // No slot is in play, so this must not write over the only copy of the damaged file.
  gamesave_async_save();
  run(3);
  EXPECT_EQ(savesystem().slot, 0);
  EXPECT_TRUE(shows_message());
  EXPECT_EQ(text_on_disk(2), "[Game]\npalette=7\n");
}

// The files are links to a disk, which can be unplugged. They must not be renamed as damaged.
struct SavesOnADisk : Saves {
  // Set before the body of the constructor runs, as it needs these paths.
  const files::Path disk = files::save_folder() / "disk", unplugged = files::save_folder() / "unplugged";
  const files::Path options = files::save_folder() / "saveData.ini";

  SavesOnADisk() {
    put(disk / "options.ini", with_end_mark("[Palettes]\nwar=1\n[Option]\nhud=0\n"));
    put(disk / "two.ini", with_end_mark("[Game]\npalette=7\n"));
    // Also makes the folder of the saves, which `create_symlink` would not do.
    put(path(1), "");
    std::filesystem::create_symlink(disk / "options.ini", options);
    std::filesystem::create_symlink(disk / "two.ini", path(2));
  }
  // The links stay where they are, but lead nowhere until the disk is back.
  void unplug() { std::filesystem::rename(disk, unplugged); }
  void plug_in() { std::filesystem::rename(unplugged, disk); }
};

TEST_F(SavesOnADisk, ComeBackWithItAndKeepWhatWasWonWithoutThem) {
  unplug();
  restart_game();
  load(2);
  // A link that leads nowhere is not a new game, or the next save would take the place of the one
  // on the disk.
  EXPECT_EQ(savesystem().slot, 0);
  EXPECT_TRUE(shows_message());

  savesystem().ini_str_options.set("Palettes", "farm", 1);
  gamesave_async_save_options();
  run(100);
  EXPECT_TRUE(savesystem().disk_refuses()) << "the player should be told";

  // Even this save must not put ordinary files in the place of the links.
  save_before_a_crash();
  EXPECT_TRUE(std::filesystem::is_symlink(options));
  EXPECT_TRUE(std::filesystem::is_symlink(path(2)));

  plug_in();
  run(next_try);
  EXPECT_FALSE(savesystem().disk_refuses());
  const Ini kept(files::read(disk / "options.ini").text);
  // The options on the disk and those won in the meantime are joined; neither may replace the
  // other.
  EXPECT_TRUE(kept.flag("Palettes", "war"));
  EXPECT_TRUE(kept.flag("Palettes", "farm")) << "it was won while the disk was away";
  // The default given here is true, so false can only come from the file.
  EXPECT_FALSE(kept.flag("Option", "hud", true));
  load(2);
  EXPECT_EQ(savesystem().ini_str.number("Game", "palette"), 7);
}

// A disk that refuses the save of slot 1, because a folder stands in the place of the new file.
struct RefusedSaves : Saves {
  const files::Path in_the_way = path(1).native() + ".new";

  // Leaves the store in the state that the tests start from: slot 1 in play, a save asked for and
  // already refused.
  RefusedSaves() {
    load(1);
    std::filesystem::create_directory(in_the_way);
    gamesave_async_save();
    run(200);
  }
  // Clears the way, and counts the frames until the save is written.
  int frames_until_written() {
    std::filesystem::remove(in_the_way);
    int frames = 0;
    // The limit ends the loop even if the save is never written; the result is then 100.
    for (; savesystem().disk_refuses() && frames < 100; ++frames) run(1);
    return frames;
  }
};

TEST_F(RefusedSaves, AreWrittenAtTheNextTry) {
  EXPECT_TRUE(savesystem().disk_refuses());
  EXPECT_LE(frames_until_written(), next_try);
  EXPECT_TRUE(on_disk(1).has("Game", "percent"));
}

TEST_F(RefusedSaves, LetNothingWaitBetweenTwoTries) {
  int idle_frames = 0;
  for (int i = 0; i < 60; ++i) {
    run(1);
    // Adds 1 for each frame in which the store has nothing in hand. More than 50 of 60 means that
    // a refused save keeps it busy only briefly.
    idle_frames += savesystem().state == obj_savesystem::idle;
  }
  EXPECT_GT(idle_frames, 50) << "the store should be free for most of the time";
}

TEST_F(RefusedSaves, ShowTheIconUntilTheyAreWritten) {
  EXPECT_TRUE(savesystem().showicon);
  // As long as the value is above 1, a decrease cannot be seen yet, which gives the icon its
  // moment before it fades.
  EXPECT_GT(savesystem().icon_alpha, 1) << "the icon should not fade yet";
  frames_until_written();
  int fading = 0;
  // Counts from the frame in which the save was written until the icon is gone.
  for (; savesystem().showicon && fading < 100; ++fading) run(1);
  EXPECT_EQ(fading, 60) << "the icon should stay for a moment, and then fade";
}
