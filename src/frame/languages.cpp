#include "frame/languages.h"

#include "engine/draw.h"
#include "engine/draw/letters.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(obj_langerror)

// ---- Reading one language file -----------------------------------------------------------------

// Whether a letter belongs to a name. Digits do, except as its first letter.
static bool lang_get_identifier(char code, bool digits_too) {
  return code == '_' || (code >= 'a' && code <= 'z') || (code >= 'A' && code <= 'Z') ||
         (digits_too && code >= '0' && code <= '9');
}

static std::string at_line(std::string_view text, std::size_t place, std::string_view what) {
  const auto line_breaks = std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(place), '\n');
  return concat("line ", line_breaks + 1, ": ", what);
}

// Reads a text in quotes, up to the closing quote or the end of the file. \" stands for a quote in the text. `at` is
// the place behind the opening quote, and goes on to where the reading ended.
static std::string read_quoted(std::string_view text, std::size_t& at) {
  std::string value;
  for (; at < text.size() && text[at] != '"'; ++at) {
    if (text.substr(at).starts_with("\\\"")) ++at;
    value += text[at];
  }
  return value;
}

// Reads a word without quotes, which begins at `start`. `at` goes on to its end.
static LangToken read_word(std::string_view text, std::size_t start, std::size_t& at) {
  while (at < text.size() && lang_get_identifier(text[at], true)) ++at;
  const std::string word(text.substr(start, at - start));
  if (word == "noone") return {LangToken::constant, "", start};  // stands for no text at all
  const bool is_constant = word == "true" || word == "false";
  return {is_constant ? LangToken::constant : LangToken::name, word, start};
}

std::vector<LangToken> lang_lexer(std::string_view text, std::string* fault) {
  auto note_fault = [&](std::size_t place, const char* what) {
    if (fault && fault->empty()) *fault = at_line(text, place, what);
  };
  std::vector<LangToken> tokens;
  std::size_t at = 0;
  while (at < text.size()) {
    const std::size_t start = at;
    const char code = text[at++];
    if (code == '#') {
      at = std::min(text.find_first_of("\r\n", at), text.size());
    } else if (code == '=') {
      tokens.push_back({LangToken::assignment, "=", start});
    } else if (code == '"') {
      const std::string value = read_quoted(text, at);
      if (at == text.size()) {
        note_fault(start, "the text is not closed");
        return tokens;  // those before the open quote still count
      }
      ++at;  // the closing quote
      tokens.push_back({LangToken::text, value, start});
    } else if (lang_get_identifier(code, false)) {
      tokens.push_back(read_word(text, start, at));
    } else if (code != ' ' && code != '\t' && code != '\r' && code != '\n') {
      note_fault(start, "this must stand in quotes");
    }
  }
  tokens.push_back({LangToken::end, "", at});
  return tokens;
}

// Reads "NAME = VALUE" wherever it stands, and passes over all else.
Languages::Table lang_exec(const std::vector<LangToken>& tokens) {
  auto has_value = [](const LangToken& token) {
    return token.kind != LangToken::assignment && token.kind != LangToken::end;
  };
  Languages::Table table;
  for (std::size_t i = 1; i + 1 < tokens.size(); ++i)
    if (tokens[i].kind == LangToken::assignment && has_value(tokens[i - 1]) && has_value(tokens[i + 1])) {
      table[tokens[i - 1].value] = tokens[i + 1].value;
      ++i;
    }
  return table;
}

void lang_parse(std::string_view text, const std::string& file) {
  constexpr std::string_view byte_order_mark = "\xEF\xBB\xBF";  // some text editors put it first
  constexpr char32_t damaged = 0xFFFD;
  if (text.starts_with(byte_order_mark)) text.remove_prefix(byte_order_mark.size());
  std::string fault;
  for (std::string_view rest = text; !rest.empty() && fault.empty();) {
    const std::size_t place = text.size() - rest.size();
    if (draw::next_letter(rest) == damaged) fault = at_line(text, place, "this is not UTF-8");
  }
  Languages::Table table = lang_exec(lang_lexer(text, &fault));
  if (!fault.empty()) log_line(file + ", " + fault);
  if (table.contains("lang")) global.lang_map[table["lang"]] = table;
  else log_line(file + " names no language: lang = \"...\" is missing");
}

// ---- All languages -----------------------------------------------------------------------------

static std::vector<std::string> scr_lang_get_credits() {
  std::vector<std::string> lines;
  const std::string text = files::read(files::data("credits.txt")).text;
  for (std::size_t start = 0; start < text.size();) {
    const std::size_t end = std::min(text.find('\n', start), text.size());
    lines.push_back(text.substr(start, end - start));
    if (lines.back().ends_with('\r')) lines.back().pop_back();
    start = end + 1;
  }
  return lines;
}

void scr_get_languages() {
  global.lang_map.clear();
  global.lang = "en";
  for (const files::Path& path : files::list(files::data("lang"), ".txt")) {
    const files::Text file = files::read(path);
    if (file.found == files::Found::whole) lang_parse(file.text, path.string());
    else log_line(file.fault);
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

const std::string& lang_get_value(std::string_view key) {
  if (const std::string* found = find_text(key)) return *found;
  instance_create_unique<obj_langerror>(0, 0);
  first<obj_langerror>()->text =
      "Error: Could not find lang value \"" + std::string(key) + "\"\nPlease restore your english.txt file";
  static const std::string nothing;
  return nothing;
}

std::string lang_get_value_newline(std::string_view key) {
  std::string text = lang_get_value(key);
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
  draw::text(8, draw::height() - 8, text);
}
