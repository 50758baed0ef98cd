#pragma once
// Texts and fonts. Every text that the game shows stands in lang/*.txt under a key:
//
//   menu_loading = "LOADING..."     # a comment
//
//   draw::text(x, y, lang_get_value("menu_loading"));   in English, if the chosen language lacks it

#include <string>
#include <string_view>

#include "frame/globals.h"

void scr_get_languages();  // reads all languages and the credits, once at start
void lang_parse(std::string_view text, const std::string& file);  // adds one language; faults go to the log

const std::string& lang_get_value(std::string_view key);
std::string lang_get_value_newline(std::string_view key);  // backslash + n breaks the line
const draw::Font* lang_get_font(std::string_view fontkey);  // the chosen language's font for "bigfont"

// Makes the game's own fonts and those that languages bring along. Call it when the options have been read: a language
// that brings no picture of its letters gets the font of the language that the player has chosen.
void make_fonts();

// Says on screen which text is missing.
struct obj_langerror : Instance {
  KIND(obj_langerror, Instance)
  std::string text = "Error";
  void create() override;
  void draw_screen() override;
};
