/*
 * Works on real files, folders and links in the save folder. Writing, read_later and keep_aside
 * hand back a Job, whose result is looked at after files::finish(), while files::read answers
 * directly. Some tests count the files that are left, so they need a save folder that is empty at
 * their start.
 */
#include "engine/files.h"

#include <gtest/gtest.h>

using files::Found;

static files::Path file(std::string_view name) { return files::save_folder() / name; }

static Found write_at_once(std::string_view name, std::string text) {
  const files::Job job = files::write(file(name), std::move(text));
  files::finish();
  return job.result().found;
}

TEST(Files, TheLastTextWrittenIsReadBackAndNoOtherFileIsLeft) {
  // The length 8 counts the zero byte; without it, the string would end after "new".
  const std::string newer("new\0text", 8);  // the zero byte does not end it
  files::Job first = files::write(file("saves/a.ini"), "old");
  files::Job second = files::write(file("saves/a.ini"), newer);
  // Asked for after both writes, so it must find the newer text even if they were still waiting at
  // that moment.
  files::Job read = files::read_later(file("saves/a.ini"));
  files::finish();
  EXPECT_TRUE(first.done() && second.done() && read.done());
  EXPECT_EQ(second.result().found, Found::whole);
  EXPECT_EQ(read.result().text, newer);
  EXPECT_EQ(files::list(file("saves"), "").size(), 1u);
}

TEST(Files, MissingEmptyAndUnreadableFilesAreToldApart) {
  write_at_once("empty", "");
  std::filesystem::create_directory(file("folder"));
  EXPECT_EQ(files::read(file("nowhere/at/all")).found, Found::missing);
  EXPECT_EQ(files::read(file("empty")).found, Found::whole);
  const files::Text unreadable = files::read(file("folder"));
  EXPECT_EQ(unreadable.found, Found::unreadable);
  EXPECT_NE(unreadable.fault.find("folder"), std::string::npos) << unreadable.fault;
}

TEST(Files, AFailedWriteIsReportedAndLeavesTheOldFile) {
  // A folder with something in it cannot be replaced by a file, so the write has to fail.
  std::filesystem::create_directories(file("taken/inside"));
  EXPECT_EQ(write_at_once("taken", "text"), Found::unreadable);
  EXPECT_TRUE(std::filesystem::is_directory(file("taken/inside")));
  // The folder itself is still there but is not listed, as only files count.
  EXPECT_EQ(files::list(files::save_folder(), "").size(), 0u) << "no half-written file should be left";
}

TEST(Files, ADamagedFileIsKeptUnderAnotherNameEachTime) {
  for (const char* text : {"first", "second"}) {
    files::write(file("a.ini"), text);
    files::Job aside = files::keep_aside(file("a.ini"));
    files::finish();
    EXPECT_EQ(files::read(file("a.ini")).found, Found::missing);
    // The job's text is the path under which the file was kept. It must differ between the rounds,
    // or the second would overwrite the first.
    EXPECT_EQ(files::read(aside.result().text).text, text);
  }
  EXPECT_EQ(files::list(files::save_folder(), "").size(), 2u);
}

TEST(Files, ALinkStaysALink) {
  write_at_once("elsewhere/a.ini", "old");
  // The target is relative to the link's own folder. Moving a new file over the link would replace
  // the link itself.
  std::filesystem::create_symlink("elsewhere/a.ini", file("link.ini"));
  EXPECT_EQ(write_at_once("link.ini", "new"), Found::whole);
  EXPECT_TRUE(std::filesystem::is_symlink(file("link.ini")));
  EXPECT_EQ(files::read(file("elsewhere/a.ini")).text, "new");
}

TEST(Files, AFileBehindABrokenLinkIsUnreadableNotMissing) {
  std::filesystem::create_directory(files::save_folder());
  // To a plain attempt at opening it, a link to nowhere looks the same as a file that does not
  // exist.
  std::filesystem::create_symlink("not plugged in/b.ini", file("away.ini"));
  EXPECT_EQ(files::read(file("away.ini")).found, Found::unreadable) << "a missing save would count as a new game";
  EXPECT_EQ(write_at_once("away.ini", "new"), Found::unreadable);
  std::filesystem::create_symlink("not plugged in", file("saves away"));
  EXPECT_EQ(files::read(file("saves away/b.ini")).found, Found::unreadable);
}

TEST(Files, AWriteProtectedFileStaysUnchanged) {
  write_at_once("protected.ini", "old");
  // Renaming a new file over this one needs rights to the folder only, so a write has to respect
  // the file's own protection separately.
  std::filesystem::permissions(file("protected.ini"), std::filesystem::perms::owner_read);
  EXPECT_EQ(write_at_once("protected.ini", "new"), Found::unreadable);
  EXPECT_EQ(files::read(file("protected.ini")).text, "old");
}

TEST(Files, GameDataIsFoundFromAnyWorkingDirectory) {
  const files::Path before = std::filesystem::current_path();
  std::filesystem::current_path("/");
  EXPECT_EQ(files::read(files::data("lang/english.txt")).found, Found::whole);
  std::filesystem::current_path(before);
}
