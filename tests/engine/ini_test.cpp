/*
 * Sets values in an Ini, turns it into text and parses that text again, or parses hand-written
 * text, and compares what comes back. Lines that cannot be understood are reported by fault() with
 * their number, yet they stay in the text, and the lines after them are still read.
 */
#include "engine/ini.h"

#include <gtest/gtest.h>

TEST(Ini, TextsAndNamesMayHoldAnything) {
  const std::string texts[] = {"", "plain", " blanks ", "\"quoted\"", "a\nb\r\nc", "[Game]\nkey=1", "\\n \\x41 \\",
                               std::string("zero\0byte", 9), "\xFF\xC0 not UTF-8", "; # =", "\"", "Zażółć 漢字"};
  Ini ini;
  for (const std::string& text : texts) {
    ini.set("texts", "key" + text, text);
    // The same texts serve as section names and, behind a =, as keys, so separators and an empty
    // section name are covered as well.
    ini.set(text, "=" + text, text);
  }
  const Ini again(ini.text());
  EXPECT_EQ(again.fault(), "");
  EXPECT_EQ(again.text(), ini.text());
  for (const std::string& text : texts) {
    EXPECT_EQ(again.text("texts", "key" + text, "missing"), text);
    EXPECT_EQ(again.text(text, "=" + text, "missing"), text);
  }
}

TEST(Ini, NumbersReadBackEqual) {
  for (double number : {0., -0., 1., -4., 0.1, 1 / 3., 59.983333333333334, 1e300, 5e-324, 9007199254740993.}) {
    Ini ini;
    ini.set("Game", "number", number);
    // None of the numbers is 7, so one that cannot be read fails the test.
    EXPECT_EQ(Ini(ini.text()).number("Game", "number", 7), number);
  }
}

TEST(Ini, AZeroByteEndsTheText) {
  // The zero byte is added as a string of length 1, since inside the literal it would end the text
  // before the parser sees it.
  const Ini ini("[Game]\nminutes=1" + std::string(1, '\0') + "\n[Game]\nminutes=2\nseconds=3");
  EXPECT_EQ(ini.number("Game", "minutes"), 1);
  EXPECT_FALSE(ini.has("Game", "seconds"));
}

// Some editors begin a file with a byte order mark, and end its lines with \r\n.
static const std::string plain_file =
    "\xEF\xBB\xBF"
    "; a note\r\n"
    "loose = 1\r\n"
    "[Game]\r\n"
    " percent = 12.500000 \r\n"
    "name=\"He said \"hi\"\"\r\n"
    "what is this\r\n"
    "[Other mod]\r\n"
    "key=value with blanks\r\n"
    "path=\"C:\\games\"\r\n"
    "percent=\"3\"\r\n";

TEST(Ini, ReadsPlainFiles) {
  const Ini ini(plain_file);
  EXPECT_EQ(ini.number("", "loose"), 1);
  EXPECT_EQ(ini.number("Game", "percent"), 12.5);
  // Only the outer quotes are taken off.
  EXPECT_EQ(ini.text("Game", "name"), "He said \"hi\"");
  EXPECT_EQ(ini.text("Other mod", "path"), "C:\\games");
  EXPECT_EQ(ini.fault(), "line 6: neither a [section] nor key = value");
  EXPECT_EQ(ini.number("Game", "name", 5), 5) << "a text that is no number should give the caller's default";
  EXPECT_EQ(ini.number("Game", "missing", 6), 6);
}

TEST(Ini, KeepsWhatItDoesNotUnderstand) {
  Ini ini(plain_file);
  ini.set("Game", "percent", 13);
  ini.erase("Other mod", "percent");
  Ini later(ini.text());
  EXPECT_EQ(later.number("Game", "percent"), 13);
  EXPECT_FALSE(later.has("Other mod", "percent"));
  EXPECT_EQ(later.text("Other mod", "key"), "value with blanks");
  // The lines come back ending in \n, though the file had \r\n.
  for (const char* kept : {"; a note\n", "what is this\n"}) EXPECT_NE(later.text().find(kept), std::string::npos);
}

TEST(Ini, ACutOffLineIsReportedKeptAndNotRead) {
  // The last value may be only the beginning of a longer one, such as 59, so it must not be given
  // out as 5.
  Ini ini("[Game]\nminutes=\"75\"\nseconds=\"5");
  EXPECT_EQ(ini.number("Game", "minutes"), 75);
  EXPECT_EQ(ini.number("Game", "seconds", -1), -1);
  EXPECT_EQ(ini.fault(), "line 3: the text is not closed");
  EXPECT_NE(ini.text().find("seconds=\"5"), std::string::npos);
}

TEST(Ini, OddDocumentsStayTheSameWhenWrittenTwice) {
  for (const char* text : {"[]\n[]", "[]\na=1", "[a]\nb=1\n[]\nc=1", " \xEF\xBB\xBF[x", "=1", "\"", "a=\"", "[\\x5"}) {
    const Ini ini(text);
    // The first writing may tidy the document, so the second is compared with the first and not
    // with the original.
    EXPECT_EQ(Ini(ini.text()).text(), ini.text()) << text;
  }
}
