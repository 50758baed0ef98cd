#pragma once
// Texts and letters. Every text that the game shows stands in lang/*.txt under a key:
//
//   menu_loading = "LOADING..."     # a comment
//
//   draw::text(x, y, lang_get_value("menu_loading"));   English where the chosen language has none

#include "frame/globals.h"

void scr_get_languages();  // reads all languages and the credits, once at start

const std::string& lang_get_value(std::string_view key);
std::string lang_get_value_newline(std::string_view key);  // backslash + n breaks the line
const draw::Font* lang_get_font(std::string_view fontkey);  // "bigfont", in the language of the moment

// The game's own fonts and those that languages bring along. Once, when the options are known: a
// language that lacks one of its own gets that of the chosen language.
void make_fonts();

// ---- One language file -------------------------------------------------------------------------

struct LangToken {
  enum Kind { assignment, name, text, constant, end } kind;
  std::string value;
  std::size_t start;  // where it begins in the file
};
std::vector<LangToken> lang_lexer(std::string_view text, std::string* first_fault = nullptr);
Languages::Table lang_exec(const std::vector<LangToken>& tokens);
void lang_parse(std::string_view text, const std::string& file);  // into global.lang_map; faults go to the log

// Says on screen which text is missing.
struct obj_langerror : Instance {
  KIND(obj_langerror, Instance)
  std::string text = "Error";
  void create() override;
  void draw_screen() override;
};
