/*
 * Feeds short language files to the parser and checks the tables, the log and the replacements
 * that come of them. `lang_exec(lang_lexer(...))` turns a text into a table, while `lang_parse`
 * also files the table in `global.lang_map` under the language that the text names. Lookups then
 * go by `global.lang` and fall back to English. Fonts need one more step: `make_fonts` has to run
 * after the languages are parsed. The last tests read the game's own files instead of made-up
 * ones.
 */
#include "frame/languages.h"

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/font.h"
#include "engine/utf8.h"
#include "frame/language_file.h"
#include "frame/texts.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "tests/log_book.h"

struct Translations : testing::Test {
  LogBook log;
  ~Translations() override {
    // A text that is missing makes an `obj_langerror`, which must not live on into the next test.
    empty_world();
    // Resets only the part of `global` that belongs to the languages.
    static_cast<Languages&>(global) = {};
  }
};

// A mistake does not stop the reading. In the case with the number, 5 is dropped and the next
// word, b, becomes the value of a; the same b then still serves as the name for "2".
TEST_F(Translations, ALanguageFileMayHaveCommentsEscapesAndMistakes) {
  const struct {
    const char *what, *text;
    Languages::Table table;
  } cases[] = {
      {"a comment behind a text", "a = \"text\" # and a comment", {{"a", "text"}}},
      {"a comment before a text", "# a = \"1\"\nb=\"2\"", {{"b", "2"}}},
      {"quotes in a text", R"(a = "say \"hi\" \n")", {{"a", R"(say "hi" \n)"}}},
      {"a word that means yes", "a = true", {{"a", "true"}}},
      {"a word that means nothing", "a = noone", {{"a", ""}}},
      {"another word", "a = bigfont_en", {{"a", "bigfont_en"}}},
      {"a number, which is skipped: the next word is the value", "a = 5\nb = \"2\"", {{"a", "b"}, {"b", "2"}}},
      {"a name that comes twice", "a = \"1\" a = \"2\"", {{"a", "2"}}},
      {"a quote that is missing", "a = \"1\"\nb = \"goes on\nc = \"", {{"a", "1"}, {"b", "goes on\nc = "}}},
      {"signs without a name or a value", "= = \"1\" = # a = \"1\"", {}},
      {"letters of other languages", "a = \"Grüße, 漢字\"", {{"a", "Grüße, 漢字"}}},
  };
  for (const auto& file : cases) EXPECT_EQ(lang_exec(lang_lexer(file.text)), file.table) << file.what;
}

TEST_F(Translations, FaultsAreReportedWithFileAndLine) {
  // The size of the map is checked at the end, so it has to start empty.
  global.lang_map.clear();
  lang_parse("lang = \"xx\"\n\na = 5", "lang/xx.txt");
  lang_parse("lang = \"yy\"\nb = \"cut of", "lang/yy.txt");
  lang_parse("a = \"1\"", "lang/zz.txt");
  // In UTF-8 this byte begins a letter of three bytes, but no fitting byte follows it below. It is
  // a string of its own because "\xE7ais" would read the a as one more hexadecimal digit.
  const std::string c_cedilla_in_latin_1 = "\xE7";
  lang_parse("lang = \"latin\"\nname = \"Fran" + c_cedilla_in_latin_1 + "ais\"", "lang/latin.txt");
  lang_parse("lang = \"ww\"\na = 5\nb = \"" + c_cedilla_in_latin_1 + "\"", "lang/ww.txt");
  EXPECT_EQ(log.text(),
            "lang/xx.txt, line 3: this must stand in quotes\n"
            "lang/yy.txt, line 2: the text is not closed\n"
            "lang/zz.txt names no language: lang = \"...\" is missing\n"
            "lang/latin.txt, line 2: this is not UTF-8\n"
            "lang/ww.txt, line 2: this must stand in quotes\n");
  // The four are xx, yy, latin and ww: a fault in a text does not cost a language its place, but a
  // missing name does.
  EXPECT_EQ(global.lang_map.size(), 4u) << "a file without a language should be left out";
}

TEST_F(Translations, EnglishReplacesEachMissingText) {
  lang_parse(R"(lang = "en" yes = "YES" no = "NO\nNO" bigfont = "bigfont_en")", "");
  lang_parse(R"(lang = "fr" yes = "OUI")", "");
  global.lang = "fr";
  EXPECT_EQ(lang_get_value("yes"), "OUI");
  // The raw string above holds a backslash and an n; this lookup turns them into a real line
  // break.
  EXPECT_EQ(lang_get_value_newline("no"), "NO\nNO");
  EXPECT_FALSE(exists<obj_langerror>());
}

TEST_F(Translations, TheScreenNamesTheLastTextThatIsMissing) {
  for (const char* missing : {"first", "second"}) {
    EXPECT_EQ(lang_get_value(missing), "");
    // The second missing text must not add a second object, yet the message has to name the new
    // text.
    ASSERT_EQ(count<obj_langerror>(), 1);
    EXPECT_EQ(first<obj_langerror>()->text, "Error: Could not find lang value \"" + std::string(missing) +
                                                "\"\nPlease restore your english.txt file");
  }
}

TEST_F(Translations, AFontThatALanguageLacksIsReplacedByTheGames) {
  scr_get_languages();
  lang_parse(R"(lang = "fr" custom_fonts = true bigfont = "bigfont_fr" smallfont = "smallfont_fr")", "");
  lang_parse(R"(lang = "de" bigfont = "no such font")", "");
  // The map names letters, but the file for the picture is a text, so this font cannot be made.
  lang_parse(R"(lang = "nl" custom_fonts = true bigfont = "bigfont_nl"
                bigfont_dir = "english.txt" bigfont_map = "AB")", "");  // a file that is no picture
  make_fonts();
  for (const char* lang : {"en", "fr", "de", "nl"}) {
    global.lang = lang;
    EXPECT_EQ(lang_get_font("bigfont"), global.bigfont.get()) << lang;
  }
  // One font that is replaced does not cost French its others: the small font has its own entry.
  EXPECT_TRUE(global.font_map.contains("smallfont_fr"));
}

TEST_F(Translations, TheGamesOwnLanguageFilesHaveNoFaults) {
  scr_get_languages();
  make_fonts();
  EXPECT_EQ(log.text(), "");
  EXPECT_FALSE(global.credits_arr.empty());
  for (const std::string& line : global.credits_arr)
    for (std::string_view rest = line; !rest.empty();) {
      // `next_letter` also takes the letter off the front of `rest`, which is what ends the loop.
      // The message therefore shows the text behind the letter.
      const char32_t letter = utf8::next_letter(rest);
      EXPECT_TRUE(letter == ' ' || global.creditsfont->has(letter)) << "before \"" << rest << "\" in " << line;
    }
}

TEST_F(Translations, EveryLevelWithACaptionHasANameForTheWindow) {
  scr_get_languages();
  for (const Level& level : all_levels()) {
    // English is enough here, as it stands in for a text that another language lacks.
    const std::string key = concat("caption_", level.caption);
    EXPECT_TRUE(!level.has_caption || global.lang_map["en"].contains(key)) << level.key;
  }
}
