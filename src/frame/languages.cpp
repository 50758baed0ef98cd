/*
 * Fills `global.lang_map` with a table of texts for each language, and looks texts up in it by
 * key. A lookup tries the language in `global.lang` first, then English; if both lack the key, the
 * caller gets an empty text and an `obj_langerror` names the key on screen. The languages must be
 * read before the first lookup, or every key counts as missing.
 */
#include "frame/languages.h"

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/utf8.h"
#include "frame/language_file.h"
#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(obj_langerror)

void lang_parse(std::string_view text, const std::string& file) {
  constexpr std::string_view byte_order_mark = "\xEF\xBB\xBF";  // some text editors put it first
  if (text.starts_with(byte_order_mark)) text.remove_prefix(byte_order_mark.size());
  std::string fault;
  Languages::Table table = lang_exec(lang_lexer(text, &fault));
  if (!fault.empty()) complain(file, ", ", fault);
  // A fault does not reject the file: what could be read still counts. A second file with the same
  // `lang` replaces the whole table of the first.
  if (table.contains("lang")) global.lang_map[table["lang"]] = table;
  else complain(file, " names no language: lang = \"...\" is missing");
}

static std::vector<std::string> scr_lang_get_credits() {
  std::vector<std::string> lines;
  const std::string text = files::read(files::data("credits.txt")).text;
  for (std::string_view rest = text; !rest.empty();) {
    std::string_view line = utf8::take_line(rest);
    if (line.ends_with('\r')) line.remove_suffix(1);
    lines.emplace_back(line);
  }
  return lines;
}

void scr_get_languages() {
  global.lang_map.clear();
  global.lang = "en";
  for (const files::Path& path : files::list(files::data("lang"), ".txt")) {
    const files::Text file = files::read(path);
    if (file.found == files::Found::whole) lang_parse(file.text, path.string());
    else complain(file.fault);
  }
  global.credits_arr = scr_lang_get_credits();
}

static const std::string* find_text(std::string_view key) {
  for (std::string_view lang : {std::string_view(global.lang), std::string_view("en")}) {
    auto table = global.lang_map.find(lang);
    if (table == global.lang_map.end()) continue;
    auto value = table->second.find(key);
    if (value != table->second.end()) return &value->second;
  }
  return nullptr;
}

static void show_missing_text(std::string_view key) {
  instance_create_unique<obj_langerror>(0, 0);
  first<obj_langerror>()->text =
      "Error: Could not find lang value \"" + std::string(key) + "\"\nPlease restore your english.txt file";
}

// The result can point into `global.lang_map`, so do not keep it across `scr_get_languages`, which
// clears the map, or a `lang_parse` of the same language.
const std::string& lang_get_value(std::string_view key) {
  static const std::string nothing;
  if (const std::string* found = find_text(key)) return *found;
  show_missing_text(key);
  return nothing;
}

std::string lang_get_value_newline(std::string_view key) {
  std::string text = lang_get_value(key);
  // The line break is a single character, so the search goes on right behind it.
  for (std::size_t at = text.find("\\n"); at != text.npos; at = text.find("\\n", at + 1)) text.replace(at, 2, "\n");
  return text;
}

void obj_langerror::create() {
  depth = -999;
  persistent = true;
}

void obj_langerror::draw_screen() {
  draw::pen.colour = {255, 0, 0};
  draw::pen.align_y = draw::Align::bottom;
  constexpr int margin = 8;
  draw::text(margin, draw::height() - margin, text);
}
