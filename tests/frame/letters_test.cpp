// Checks that every text of every language can be drawn in its font, which the English file names: see its first lines.

#include <gtest/gtest.h>

#include <optional>
#include <regex>
#include <sstream>

#include "engine/files.h"
#include "engine/font.h"
#include "engine/utf8.h"
#include "frame/languages.h"
#include "frame/texts.h"
#include "global.h"

namespace {

using Fonts = std::vector<std::string>;  // one of them has to have all letters of a text
const Fonts not_drawn{}, for_sentences{"creditsfont", "tutorialfont"};

// The font that the remark in a line of the English file names, if it names one: "# (smallfont)" or "# (no font)"
std::optional<Fonts> font_named_in(const std::string& line) {
  static const std::regex font_in_brackets(R"(#[^"]*\((\w+ ?font)\)[^"]*$)");
  std::smatch font;
  if (!std::regex_search(line, font, font_in_brackets)) return {};
  return font.str(1) == "no font" ? not_drawn : Fonts{font.str(1)};
}

// Reads from the English file which font draws each text. A heading names that of its section, a remark that of a line.
// A heading without a font stands above sentences.
//
//   # ---- Keys and pads (bigfont) ----
//   key_up = "UP"
//   key_hint = "PRESS A KEY"  # (smallfont)
//   key_name = "keys.ini"     # (no font)
std::map<std::string, Fonts> fonts_by_key() {
  const std::regex assignment(R"(^(\w+) =)");
  std::map<std::string, Fonts> fonts;
  std::istringstream file(files::read(files::data("lang/english.txt")).text);
  Fonts of_the_section = not_drawn;
  for (std::string line; std::getline(file, line);) {
    const std::optional<Fonts> named = font_named_in(line);
    if (line.starts_with("# ----")) of_the_section = named.value_or(for_sentences);
    std::smatch key;
    if (std::regex_search(line, key, assignment)) fonts[key[1]] = named.value_or(of_the_section);
  }
  return fonts;
}

// Takes out what stands for buttons and effects: [J] {s} /
std::string without_marks(const std::string& text) {
  static const std::regex marks(R"(\[.\]|\{[su]\}|/)");
  return std::regex_replace(text, marks, "");
}

// The letters of a text that its font lacks. Spaces, line breaks and the gap for a value do not count, and only the
// fonts for sentences know buttons and effects.
std::string letters_missing_in(const std::string& fontkey, const std::string& text) {
  static const std::regex gaps(R"([ %\n]|\\n)");
  std::string letters = std::regex_replace(text, gaps, ""), missing;
  if (std::ranges::count(for_sentences, fontkey)) letters = without_marks(letters);
  const draw::Font& font = *lang_get_font(fontkey);
  for (std::string_view rest = letters; !rest.empty();) {
    const std::string_view before = rest;
    if (!font.has(utf8::next_letter(rest))) missing += before.substr(0, before.size() - rest.size());
  }
  return missing;
}

// Empty if one of the fonts has all letters of the text.
std::string letters_missing(const Fonts& fonts, const std::string& text) {
  std::string missing;
  for (const std::string& font : fonts) {
    missing = letters_missing_in(font, text);
    if (missing.empty()) break;
  }
  return missing;
}

struct Letters : testing::Test {
  Letters() {
    scr_get_languages();
    make_fonts();
  }
  ~Letters() override { global.lang = "en"; }
};

TEST_F(Letters, OnlyFontsForSentencesKnowButtons) {
  EXPECT_EQ(letters_missing_in("bigfont", "WHY? [J] OK: é%\\n"), "[]é");
  EXPECT_EQ(letters_missing_in("creditsfont", "WHY? [J] OK: é%\\n"), "");
}

TEST_F(Letters, EveryFontHasTheLettersOfItsTexts) {
  const auto fonts = fonts_by_key();
  int texts_with_a_font = 0;
  for (const auto& [lang, texts] : global.lang_map) {
    global.lang = lang;
    for (const auto& [key, text] : texts) {
      const auto of_text = fonts.find(key);
      const bool in_windows_title = key.starts_with("caption_");  // which the system draws
      if (of_text == fonts.end() || in_windows_title) continue;
      texts_with_a_font += of_text->second != not_drawn;
      EXPECT_EQ(letters_missing(of_text->second, text), "") << lang << ", " << key << " has letters that no font has";
    }
  }
  EXPECT_GT(texts_with_a_font, 500) << "the test should find the fonts' names";
}

// The older HUD shows tips in capitals of the big font.
TEST_F(Letters, TheBigFontHasTheCapitalsOfEveryTip) {
  for (const auto& [key, text] : global.lang_map["en"]) {
    if (!key.ends_with("tip")) continue;
    const std::string capitals = in_capitals(without_marks(lang_get_value_newline(key)));
    EXPECT_EQ(letters_missing_in("bigfont", capitals), "") << key;
  }
}

}  // namespace
