// The fonts: those of the game, and those that a language brings along.

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/font.h"
#include "frame/languages.h"
#include "frame/texts.h"
#include "global.h"
#include "sprites.h"

// The letters of each strip, in the order of its frames. No frame shows the blank: `blank` is its width.
static const struct {
  Languages::Font Languages::*font;
  Sprite strip;
  const char* letters;
  draw::Font::Shape shape;
} game_fonts[] = {
    {&Languages::bigfont, spr_bigfont, "ABCDEFGHIJKLMNOPQRSTUVWXYZ!.1234567890:?", {.blank = 16}},
    {&Languages::smallfont, spr_smallfont, "ABCDEFGHIJKLMNOPQRSTUVWXYZ!.:?1234567890", {.blank = 8}},
    {&Languages::tutorialfont, spr_tutorialfont,
     "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz!,.:0123456789'?-",
     {.spacing = 2, .blank = 8, .outline = false}},  // written in black on pictures of keys
    {&Languages::creditsfont, spr_creditsfont,
     "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz.:!0123456789?'\"ÁÉÍÓÚáéíóú_-[]▼()&#"
     "多谢大家고마워*яиБжидГзвбнль", {.spacing = 2, .blank = 8}},
    {&Languages::moneyfont, spr_moneyfont, "0123456789$-", {.blank = 12}},
    {&Languages::collectfont, spr_collectfont, "0123456789", {.blank = 16}},
    {&Languages::combofont, spr_combofont, "0123456789/:", {.blank = 16}},
    {&Languages::combofont2, spr_combofont2, "0123456789", {.blank = 16}},
    {&Languages::wartimerfont1, spr_wartimerfont1, "1234567890", {.blank = 16}},
    {&Languages::wartimerfont2, spr_wartimerfont2, "1234567890", {.blank = 16}},
    {&Languages::smallnumber_fnt, spr_smallnumber, "1234567890-+", {.blank = 8}},
};

// The fonts of texts, of which a language may bring its own
static const struct {
  const char* key;
  Languages::Font Languages::*font;  // nullptr: the engine's own letters
} text_fonts[] = {
    {"tutorialfont", &Languages::tutorialfont}, {"creditsfont", &Languages::creditsfont},
    {"bigfont", &Languages::bigfont},           {"smallfont", &Languages::smallfont},
    {"captionfont", nullptr},
};

// Finds the font for a key such as "bigfont". A text of the language in use names it: `bigfont = "bigfont_fr"`. If that
// font is missing, the English one takes its place.
static Languages::Font chosen_font(std::string_view fontkey) {
  auto found = global.font_map.find(lang_get_value(fontkey));
  if (found == global.font_map.end()) found = global.font_map.find(std::string(fontkey) + "_en");
  const bool is_made = found != global.font_map.end();  // false only before `make_fonts`
  return is_made ? found->second : nullptr;
}
const draw::Font* lang_get_font(std::string_view fontkey) { return chosen_font(fontkey).get(); }

// Makes a font that a language brings along:
//
//   bigfont_dir = "big.png"    the picture of its letters, in lang/
//   bigfont_map = "ABC"        the letters in their order
//   bigfont_sep = "2"          pixels between two letters
//
// A language without a picture, or whose picture is missing or damaged, gets the font of the language in use.
static Languages::Font lang_get_custom_font(const std::string& fontkey, const Languages::Table& table) {
  auto text = [&](const char* ending) {
    auto found = table.find(fontkey + ending);
    return found == table.end() ? std::string() : found->second;
  };
  if (text("_dir").empty()) return chosen_font(fontkey);
  const files::Path image = files::data("lang") / files::Path(text("_dir")).filename();
  if (!std::filesystem::is_regular_file(image)) {
    complain(image.string(), ": the letters of ", fontkey, " are missing");
    return chosen_font(fontkey);
  }
  const draw::Font::Shape shape{.proportional = false, .spacing = std::atof(text("_sep").c_str())};
  const auto font = std::make_shared<draw::Font>(image.string(), text("_map"), shape);
  return font->empty() ? chosen_font(fontkey) : font;
}

void make_fonts() {
  for (const auto& row : game_fonts)
    global.*row.font = std::make_shared<draw::Font>(row.strip, row.letters, row.shape);
  global.font_map.clear();
  for (const auto& [key, font] : text_fonts)
    global.font_map[std::string(key) + "_en"] = font ? global.*font : nullptr;
  for (const auto& [lang, table] : global.lang_map) {
    auto custom = table.find("custom_fonts");
    if (custom == table.end() || custom->second != "true") continue;
    for (const auto& [key, font] : text_fonts)
      global.font_map[std::string(key) + "_" + lang] = lang_get_custom_font(key, table);
  }
}
