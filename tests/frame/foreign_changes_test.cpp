// Files that somebody else changes while the game runs: a second window, a sync between two machines, a backup.

#include "frame/languages.h"
#include "frame/own_files.h"
#include "frame/texts.h"
#include "tests/frame/saves.h"

// Makes a complete slot file, end mark included. The palette number is the only difference between
// two such texts, so it shows which save ended up where.
static std::string game_text(int palette) { return with_end_mark(concat("[Game]\npalette=\"", palette, "\"\n")); }

// Each case loads one text, puts another in its place behind the store's back and then saves. A
// copy is due only where the text on the disk differs from the one that was loaded.
TEST_F(Saves, ASaveThatSomebodyElseHasPutInPlaceIsKeptAsACopy) {
  scr_get_languages();
  const struct {
    const char* what;
    std::string loaded, put;
    std::string kept;  // the text of the copy; empty: there is none
  } cases[] = {
      {.what = "a newer save", .loaded = game_text(1), .put = game_text(2), .kept = game_text(2)},
      {.what = "a save beside a new game", .loaded = "", .put = game_text(3), .kept = game_text(3)},
      {.what = "the same save", .loaded = game_text(4), .put = game_text(4), .kept = ""},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.what);
    // Without this, the ".kept1" of one case would still lie there in the next, and the third case
    // expects none.
    std::filesystem::remove_all(files::save_folder());
    restart_game();
    // An empty text means no file at all, so that the load begins a new game.
    if (!one.loaded.empty()) put(path(2), one.loaded);
    load(2);
    put(path(2), one.put);
    savesystem().message_frames = 0;
    while (!savesystem().save_until_done()) run(1);
    // In the third case there is no such file, and reading it has to give an empty text.
    EXPECT_EQ(files::read(path(2).native() + ".kept1").text, one.kept);
    EXPECT_TRUE(on_disk(2).has("Game", "percent")) << "the game on the screen should be saved, too";
    EXPECT_EQ(last_words_of_saves().find("kept1") != std::string::npos, !one.kept.empty())
        << "nobody can read the screen any more: " << last_words_of_saves();
    // The disk now holds what the store itself wrote a moment ago. If the store took that for
    // somebody else's text, it would put a second copy aside.
    gamesave_async_save();
    run(3);
    EXPECT_FALSE(std::filesystem::exists(path(2).native() + ".kept2")) << "the game should know its own text again";
  }
}

// Both sides start from the same settings and change different ones. The other window adds farm=1
// and sets hud=0, this one sets lang=fr and drops jump. The files must end with all four changes
// and with war=1 untouched.
TEST_F(Saves, AWindowWritesOnlyTheSettingsThatItHasChanged) {
  const Ini at_first("[Palettes]\nwar=1\n[Option]\nhud=1\nlang=en\n[Input]\njump=90\n");
  Ini of_another_window = at_first, together = at_first;
  of_another_window.set("Palettes", "farm", 1);
  of_another_window.set("Option", "hud", 0);
  together = of_another_window;
  const auto change = [](Ini& settings) {
    settings.set("Option", "lang", "fr");
    settings.erase("Input", "jump");
  };
  change(together);

  const files::Path options = files::save_folder() / "saveData.ini", small = files::save_folder() / "mods.ini";
  put(options, with_end_mark(at_first.text()));
  put(small, at_first.text());
  // The order matters: the new store and `own` have to read the first settings before the other
  // window's text replaces them on the disk.
  restart_game();
  Ini own = read_own_ini("mods.ini").value();
  put(options, with_end_mark(of_another_window.text()));
  put(small, of_another_window.text());

  change(savesystem().ini_str_options);
  change(own);
  // The second round brings no new change, so it must leave both files as the first has made them.
  for (int times = 0; times < 2; ++times) {
    gamesave_async_save_options();
    write_own_ini("mods.ini", own);
    run(3);
    EXPECT_EQ(files::read(options).text, with_end_mark(together.text()));
    EXPECT_EQ(files::read(small).text, together.text());
  }
}

TEST_F(Saves, ASettingThatIsChangedBackWhileItIsBeingWrittenIsBackOnTheDisk) {
  const files::Path mods = files::save_folder() / "mods.ini";
  put(mods, "[CONFIG]\nkestrune=0\n");
  Ini own = read_own_ini("mods.ini").value();
  // No frame runs between the two writes. The last value, 0, is also what the file held at the
  // start, so a comparison with that old text alone would find nothing to write and leave
  // kestrune=1 on the disk.
  for (bool on : {true, false}) {
    own.set("CONFIG", "kestrune", on);
    write_own_ini("mods.ini", own);
  }
  run(3);
  EXPECT_FALSE(Ini(files::read(mods).text).flag("CONFIG", "kestrune"));
}

// Two players, whose folders for saves are links to one that they share.
TEST_F(Saves, ASlotInASharedFolderHasOneLockForAll) {
  const files::Path mine = files::save_folder(), shared = mine / "shared", theirs = mine / "theirs";
  std::filesystem::create_directories(shared);
  std::filesystem::create_directories(theirs);
  for (const files::Path& folder : {mine, theirs}) std::filesystem::create_symlink(shared, folder / "saves");
  load(1);
  // This is the file of the slot in play, reached by another path: both links lead to
  // shared/saveData1.ini. Slot 2 in the same folder stays free, as the lock is for a slot and not
  // for the folder.
  EXPECT_FALSE(files::Lock::take(theirs / "saves/saveData1.ini"));
  EXPECT_TRUE(files::Lock::take(theirs / "saves/saveData2.ini"));
}

TEST_F(Saves, WhatTheDiskHasRefusedIsNamedAtTheEnd) {
  scr_get_languages();
  load(1);
  EXPECT_EQ(last_words_of_saves(), "");
  // A folder with something in it now stands where the save belongs, so no file can be written
  // there.
  std::filesystem::create_directories(path(1) / "in the way");
  savesystem().ini_str.set("Ranks", "entrance", "p");
  while (!savesystem().save_until_done()) run(1);
  EXPECT_NE(last_words_of_saves().find("saveData1.ini"), std::string::npos);
}
