#include "frame/languages.h"

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/utf8.h"
#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(obj_langerror)

// ---- Reading one language file -----------------------------------------------------------------

// Whether a letter can stand in a name, which a digit cannot begin.
static bool lang_get_identifier(char code, bool digits_too) {
  return code == '_' || (code >= 'a' && code <= 'z') || (code >= 'A' && code <= 'Z') ||
         (digits_too && code >= '0' && code <= '9');
}

static std::string at_line(std::string_view text, std::size_t place, std::string_view what) {
  const auto line_breaks = std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(place), '\n');
  return concat("line ", line_breaks + 1, ": ", what);
}

// Takes the words of a language file one after the other. `at` is where the next one begins.
struct LangReader {
  std::string_view text;
  std::string* fault;  // the first one is noted here, if anybody asks for it
  std::size_t at = 0;
  std::vector<LangToken> tokens;

  void note_fault(std::size_t place, const char* what) const {
    if (fault && fault->empty()) *fault = at_line(text, place, what);
  }
  void skip_remark() { at = std::min(text.find_first_of("\r\n", at), text.size()); }
  void take_assignment() {
    tokens.push_back({LangToken::assignment, "=", at});
    ++at;
  }
  void take_text();
  void take_word();
};

// A text in quotes. \" stands for a quote in the text.
void LangReader::take_text() {
  const std::size_t start = at;
  std::string value;
  for (++at; at < text.size() && text[at] != '"'; ++at) {
    if (text.substr(at).starts_with("\\\"")) ++at;
    value += text[at];
  }
  if (at == text.size()) return note_fault(start, "the text is not closed");
  ++at;  // the closing quote
  tokens.push_back({LangToken::text, value, start});
}

// A word without quotes: a name, or one that stands for a value
void LangReader::take_word() {
  const std::size_t start = at;
  while (at < text.size() && lang_get_identifier(text[at], true)) ++at;
  const std::string word(text.substr(start, at - start));
  if (word == "noone") tokens.push_back({LangToken::constant, "", start});  // no text at all
  else if (word == "true" || word == "false") tokens.push_back({LangToken::constant, word, start});
  else tokens.push_back({LangToken::name, word, start});
}

std::vector<LangToken> lang_lexer(std::string_view text, std::string* fault) {
  LangReader reader{.text = text, .fault = fault};
  while (reader.at < text.size()) {
    const char next = text[reader.at];
    if (next == '#') {
      reader.skip_remark();
    } else if (next == '=') {
      reader.take_assignment();
    } else if (next == '"') {
      reader.take_text();
    } else if (lang_get_identifier(next, false)) {
      reader.take_word();
    } else {
      const bool is_blank = next == ' ' || next == '\t' || next == '\r' || next == '\n';
      if (!is_blank) reader.note_fault(reader.at, "this must stand in quotes");
      ++reader.at;
    }
  }
  reader.tokens.push_back({LangToken::end, "", reader.at});
  return reader.tokens;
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

// Names the first line with bytes that are no letter; empty if there is none.
static std::string fault_in_letters(std::string_view text) {
  for (std::string_view rest = text; !rest.empty();) {
    const std::size_t place = text.size() - rest.size();
    if (utf8::next_letter(rest) == utf8::damaged) return at_line(text, place, "this is not UTF-8");
  }
  return {};
}

void lang_parse(std::string_view text, const std::string& file) {
  constexpr std::string_view byte_order_mark = "\xEF\xBB\xBF";  // some text editors put it first
  if (text.starts_with(byte_order_mark)) text.remove_prefix(byte_order_mark.size());
  std::string fault = fault_in_letters(text);
  Languages::Table table = lang_exec(lang_lexer(text, &fault));
  if (!fault.empty()) log_line(file + ", " + fault);
  if (table.contains("lang")) global.lang_map[table["lang"]] = table;
  else log_line(file + " names no language: lang = \"...\" is missing");
}

// ---- All languages -----------------------------------------------------------------------------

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

static void show_missing_text(std::string_view key) {
  instance_create_unique<obj_langerror>(0, 0);
  first<obj_langerror>()->text =
      "Error: Could not find lang value \"" + std::string(key) + "\"\nPlease restore your english.txt file";
}

const std::string& lang_get_value(std::string_view key) {
  static const std::string nothing;
  if (const std::string* found = find_text(key)) return *found;
  show_missing_text(key);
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
