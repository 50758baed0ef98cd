#include "engine/files.h"

#include <gtest/gtest.h>

#include <fstream>
#include <limits>

using files::Found;

static files::Path file(std::string_view name) { return files::save_folder() / name; }

TEST(Files, AWrittenFileIsReadBackAndNoOtherFileIsLeftBesideIt) {
  files::Job first = files::write(file("saves/a.ini"), "old");
  files::Job second = files::write(file("saves/a.ini"), std::string("new\0text", 8));
  files::Job read = files::read_later(file("saves/a.ini"));
  files::finish();
  EXPECT_TRUE(first.done() && second.done() && read.done());
  EXPECT_EQ(second.result().found, Found::whole);
  EXPECT_EQ(read.result().text, std::string("new\0text", 8));
  EXPECT_EQ(files::list(file("saves"), "").size(), 1u);
}

TEST(Files, MissingEmptyAndUnreadableFilesAreToldApart) {
  files::write(file("empty"), "");
  files::finish();
  std::filesystem::create_directory(file("folder"));
  EXPECT_EQ(files::read(file("nowhere/at/all")).found, Found::missing);
  EXPECT_EQ(files::read(file("empty")).found, Found::whole);
  files::Text unreadable = files::read(file("folder"));
  EXPECT_EQ(unreadable.found, Found::unreadable);
  EXPECT_NE(unreadable.fault.find("folder"), std::string::npos) << unreadable.fault;
}

TEST(Files, AFailedWriteIsReportedAndLeavesTheOldFile) {
  std::filesystem::create_directories(file("taken/inside"));
  files::Job job = files::write(file("taken"), "text");
  files::finish();
  EXPECT_EQ(job.result().found, Found::unreadable);
  EXPECT_TRUE(std::filesystem::is_directory(file("taken/inside")));
  EXPECT_EQ(files::list(files::save_folder(), "").size(), 0u);
}

TEST(Files, ADamagedFileIsKeptUnderAnotherNameEachTime) {
  for (const char* text : {"first", "second"}) {
    files::write(file("a.ini"), text);
    files::Job aside = files::keep_aside(file("a.ini"));
    files::finish();
    EXPECT_EQ(files::read(file("a.ini")).found, Found::missing);
    EXPECT_EQ(files::read(aside.result().text).text, text);
  }
  EXPECT_EQ(files::list(files::save_folder(), "").size(), 2u);
}

TEST(Files, ALinkStaysALinkAndAWriteProtectedFileStaysUnchanged) {
  namespace fs = std::filesystem;
  const auto write = [](std::string_view name) {
    files::Job job = files::write(file(name), "new");
    files::finish();
    return job.result().found;
  };
  files::write(file("elsewhere/a.ini"), "old");
  files::write(file("protected.ini"), "old");
  files::finish();
  fs::create_symlink("elsewhere/a.ini", file("link.ini"));
  EXPECT_EQ(write("link.ini"), Found::whole);
  EXPECT_TRUE(fs::is_symlink(file("link.ini")));
  EXPECT_EQ(files::read(file("elsewhere/a.ini")).text, "new");

  fs::create_symlink("not plugged in/b.ini", file("away.ini"));
  EXPECT_EQ(files::read(file("away.ini")).found, Found::unreadable) << "a broken link should not count as a new game";
  EXPECT_EQ(write("away.ini"), Found::unreadable);
  fs::create_symlink("not plugged in", file("saves away"));
  EXPECT_EQ(files::read(file("saves away/b.ini")).found, Found::unreadable);

  fs::permissions(file("protected.ini"), fs::perms::owner_read);
  EXPECT_EQ(write("protected.ini"), Found::unreadable);
  EXPECT_EQ(files::read(file("protected.ini")).text, "old");
}

TEST(Files, GameDataIsFoundFromAnyWorkingDirectory) {
  files::Path before = std::filesystem::current_path();
  std::filesystem::current_path("/");
  EXPECT_EQ(files::read(files::data("lang/english.txt")).found, Found::whole);
  std::filesystem::current_path(before);
}

TEST(Ini, ReadsBackWhateverWasSet) {
  const std::string texts[] = {"", "plain", " blanks ", "\"quoted\"", "a\nb\r\nc", "[Game]\nkey=1", "\\n \\x41 \\",
                               std::string("zero\0byte", 9), "\xFF\xC0 not UTF-8", "; # =", "\"", "Zażółć 漢字"};
  const double numbers[] = {0, -0.0, 1, -4, 0.1, 1.0 / 3, 59.983333333333334, 1e300, 5e-324, 9007199254740993.0};
  Ini ini;
  int place = 0;
  for (const std::string& text : texts) {
    ini.set("texts", "key" + std::to_string(place++), text);
    ini.set(text, "=" + text, text);  // names may hold anything, too
  }
  for (double number : numbers) ini.set("numbers", "key" + std::to_string(place++), number);

  Ini again(ini.text() + '\0' + "[texts]\nkey0=after the end");
  EXPECT_EQ(again.fault(), "");
  EXPECT_EQ(again.text(), ini.text());
  place = 0;
  for (const std::string& text : texts) {
    EXPECT_EQ(again.text("texts", "key" + std::to_string(place++), "missing"), text);
    EXPECT_EQ(again.text(text, "=" + text, "missing"), text);
  }
  for (double number : numbers) EXPECT_EQ(again.number("numbers", "key" + std::to_string(place++), 7), number);
}

TEST(Ini, ReadsPlainFilesAndKeepsWhatItDoesNotUnderstand) {
  Ini ini("\xEF\xBB\xBF; a note\r\nloose = 1\r\n[Game]\r\n percent = 12.500000 \r\nname=\"He said \"hi\"\"\r\n"
          "what is this\r\n[Other mod]\r\nkey=value with blanks\r\npath=\"C:\\games\"\r\npercent=\"3\"\r\n");
  EXPECT_EQ(ini.number("", "loose"), 1);
  EXPECT_EQ(ini.number("Game", "percent"), 12.5);
  EXPECT_EQ(ini.text("Game", "name"), "He said \"hi\"");
  EXPECT_EQ(ini.text("Other mod", "path"), "C:\\games");
  EXPECT_EQ(ini.fault(), "line 6: neither a [section] nor key = value");
  EXPECT_EQ(ini.number("Game", "name", 5), 5) << "a text that is no number should give the caller's default";
  EXPECT_EQ(ini.number("Game", "missing", 6), 6);

  ini.set("Game", "percent", 13);
  ini.erase("Other mod", "percent");
  Ini later(ini.text());
  EXPECT_EQ(later.number("Game", "percent"), 13);
  EXPECT_FALSE(later.has("Other mod", "percent"));
  EXPECT_EQ(later.text("Other mod", "key"), "value with blanks");
  for (const char* kept : {"; a note\n", "what is this\n"}) EXPECT_NE(later.text().find(kept), std::string::npos);
}

TEST(Ini, ACutOffLineIsReportedKeptAndNotRead) {
  Ini ini("[Game]\nminutes=\"75\"\nseconds=\"5");
  EXPECT_EQ(ini.number("Game", "minutes"), 75);
  EXPECT_EQ(ini.number("Game", "seconds", -1), -1);
  EXPECT_EQ(ini.fault(), "line 3: the text is not closed");
  EXPECT_NE(ini.text().find("seconds=\"5"), std::string::npos);
}

TEST(Ini, OddDocumentsStayTheSameWhenWrittenTwice) {
  for (const char* text : {"[]\n[]", "[]\na=1", "[a]\nb=1\n[]\nc=1", " \xEF\xBB\xBF[x", "=1", "\"", "a=\"", "[\\x5"}) {
    const Ini ini(text);
    EXPECT_EQ(Ini(ini.text()).text(), ini.text()) << text;
  }
}
