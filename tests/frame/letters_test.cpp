// Checks that every text of every language can be drawn in its font, which the English file names: see its first lines.
#include <regex>
#include <sstream>

#include "engine/draw/letters.h"
#include "engine/files.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "tests/stage.h"

namespace {

// What may stand for a font's name
const std::string not_drawn = "no font";
const std::string a_font_for_sentences = "either";  // "creditsfont" or "tutorialfont"

// Reads from the English file which font draws each text. A heading names that of its section, a remark that of a line:
//
//   # ---- Keys and pads (bigfont) ----
//   key_up = "UP"
//   key_hint = "PRESS A KEY"  # (smallfont)
std::map<std::string, std::string> fonts_by_key() {
  const std::regex font_in_brackets(R"(#[^"]*\((\w+ ?font)\)[^"]*$)");
  const std::regex assignment(R"(^(\w+) =)");
  std::map<std::string, std::string> fonts;
  std::istringstream file(files::read(files::data("lang/english.txt")).text);
  std::string of_the_section = not_drawn;
  for (std::string line; std::getline(file, line);) {
    std::smatch font, key;
    const bool names_one = std::regex_search(line, font, font_in_brackets);
    if (line.starts_with("# ----")) of_the_section = names_one ? font.str(1) : a_font_for_sentences;
    if (std::regex_search(line, key, assignment)) fonts[key[1]] = names_one ? font.str(1) : of_the_section;
  }
  return fonts;
}

// The letters of a text that its font lacks. Spaces, line breaks and the gap for a value do not count, and only the
// fonts for sentences know buttons and effects.
std::string letters_missing(const std::string& fontkey, const std::string& text) {
  static const std::regex gaps(R"([ %\n]|\\n)");
  static const std::regex marks(R"(\[.\]|\{[su]\}|/)");  // [J] {s} /
  std::string letters = std::regex_replace(text, gaps, ""), missing;
  if (fontkey == "creditsfont" || fontkey == "tutorialfont") letters = std::regex_replace(letters, marks, "");
  const draw::Font& font = *lang_get_font(fontkey);
  for (std::string_view rest = letters; !rest.empty();) {
    const std::string_view before = rest;
    if (!font.has(draw::next_letter(rest))) missing += before.substr(0, before.size() - rest.size());
  }
  return missing;
}

std::string letters_missing_in_both(const std::string& text) {
  return letters_missing("creditsfont", text).empty() ? "" : letters_missing("tutorialfont", text);
}

TEST(Letters, OnlyFontsForSentencesKnowButtons) {
  scr_get_languages();
  make_fonts();
  EXPECT_EQ(letters_missing("bigfont", "WHY? [J] OK: é%\\n"), "[]é");
  EXPECT_EQ(letters_missing("creditsfont", "WHY? [J] OK: é%\\n"), "");
}

TEST(Letters, EveryFontHasTheLettersOfItsTexts) {
  scr_get_languages();
  make_fonts();
  const auto fonts = fonts_by_key();
  for (const auto& [lang, texts] : global.lang_map) {
    global.lang = lang;
    for (const auto& [key, text] : texts) {
      const auto font = fonts.find(key);
      const bool in_windows_title = key.starts_with("caption_");  // which the system draws
      if (font == fonts.end() || font->second == not_drawn || in_windows_title) continue;
      const bool any = font->second == a_font_for_sentences;
      EXPECT_EQ(any ? letters_missing_in_both(text) : letters_missing(font->second, text), "")
          << lang << ", " << key << ": not in " << font->second;
    }
  }
  global.lang = "en";
}

TEST(Letters, EveryLevelWithACaptionHasANameForTheWindow) {
  scr_get_languages();
  for (const Level& level : all_levels())
    EXPECT_TRUE(!level.has_caption || global.lang_map["en"].contains(concat("caption_", level.caption))) << level.key;
}

}  // namespace
