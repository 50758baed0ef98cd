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

std::map<std::string, std::string> fonts_by_key() {
  const std::regex named(R"(#[^"]*\((\w+ ?font)\)[^"]*$)"), assignment(R"(^(\w+) =)");
  std::map<std::string, std::string> fonts;
  std::istringstream file(files::read(files::data("lang/english.txt")).text);
  std::string of_the_section = "no font";
  for (std::string line; std::getline(file, line);) {
    std::smatch font, key;
    const bool names_one = std::regex_search(line, font, named);
    if (line.starts_with("# ----")) of_the_section = names_one ? font.str(1) : "";
    if (std::regex_search(line, key, assignment)) fonts[key[1]] = names_one ? font.str(1) : of_the_section;
  }
  return fonts;
}

// The letters of a text that its font lacks. Spaces, line breaks and the gap for a value do not count, and only the
// fonts for sentences know buttons and effects.
std::string letters_missing(const std::string& fontkey, const std::string& text) {
  static const std::regex gaps(R"([ %\n]|\\n)"), marks(R"(\[.\]|\{[su]\}|/)");
  std::string letters = std::regex_replace(text, gaps, ""), missing;
  if (fontkey == "creditsfont" || fontkey == "tutorialfont") letters = std::regex_replace(letters, marks, "");
  const draw::Font& font = *lang_get_font(fontkey);
  for (std::string_view rest = letters; !rest.empty();) {
    const std::string_view before = rest;
    if (!font.has(draw::next_letter(rest))) missing += before.substr(0, before.size() - rest.size());
  }
  return missing;
}

TEST(Letters, EveryFontHasTheLettersOfItsTexts) {
  scr_get_languages();
  make_fonts();
  ASSERT_EQ(letters_missing("bigfont", "WHY? [J] OK: é%\\n"), "[]é");
  const auto fonts = fonts_by_key();
  for (const auto& [lang, texts] : global.lang_map) {
    global.lang = lang;
    for (const auto& [key, text] : texts) {
      const auto font = fonts.find(key);
      if (font == fonts.end() || font->second == "no font" || key.starts_with("caption_")) continue;
      std::string missing = letters_missing(font->second.empty() ? "tutorialfont" : font->second, text);
      if (font->second.empty() && letters_missing("creditsfont", text).empty()) missing.clear();
      EXPECT_EQ(missing, "") << lang << ", " << key << ": not in " << font->second;
    }
  }
  global.lang = "en";
  for (const Level& level : all_levels())
    EXPECT_TRUE(!level.has_caption || global.lang_map["en"].contains(concat("caption_", level.caption)))
        << "no name for the window in " << level.key;
}

}  // namespace
