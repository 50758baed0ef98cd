#include "frame/language_file.h"

#include <algorithm>
#include <optional>

#include "engine/utf8.h"
#include "frame/texts.h"

static std::string at_line(std::string_view text, std::size_t place, std::string_view what) {
  const auto line_breaks = std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(place), '\n');
  return concat("line ", line_breaks + 1, ": ", what);
}

// The place of the first bytes that are no letter, or the text's end.
static std::size_t first_damage(std::string_view text) {
  for (std::string_view rest = text; !rest.empty();) {
    const std::size_t place = text.size() - rest.size();
    if (utf8::next_letter(rest) == utf8::damaged) return place;
  }
  return text.size();
}

// Whether a letter can stand in a name: as its first letter, or with `digits_too` as any other.
static bool lang_get_identifier(char code, bool digits_too) {
  return code == '_' || (code >= 'a' && code <= 'z') || (code >= 'A' && code <= 'Z') ||
         (digits_too && code >= '0' && code <= '9');
}

// Takes the text whose quotes open at this place, and moves behind it. Returns nothing if the quotes are not closed.
static std::optional<std::string> take_text(std::string_view file, std::size_t& at) {
  std::string text;
  for (++at; at < file.size();) {
    const char letter = file[at++];
    if (letter == '"') return text;
    const bool is_quote = letter == '\\' && file.substr(at).starts_with('"');  // \" in the text
    text += is_quote ? file[at++] : letter;
  }
  return {};
}

// Takes the word that begins at this place, and moves behind it. It is a name, or stands for a value.
static LangToken take_word(std::string_view file, std::size_t& at) {
  const std::size_t start = at;
  while (at < file.size() && lang_get_identifier(file[at], true)) ++at;
  const std::string word(file.substr(start, at - start));
  if (word == "noone") return {LangToken::constant, "", start};  // no text at all
  const bool is_constant = word == "true" || word == "false";
  return {is_constant ? LangToken::constant : LangToken::name, word, start};
}

std::vector<LangToken> lang_lexer(std::string_view file, std::string* first_fault) {
  std::size_t fault_at = first_damage(file);  // the file's end: there is no fault
  const char* fault = "this is not UTF-8";
  const auto note_fault = [&](std::size_t place, const char* what) {
    if (place < fault_at) fault_at = place, fault = what;  // the first one counts
  };
  std::vector<LangToken> tokens;
  for (std::size_t at = 0; at < file.size();) {
    const std::size_t start = at;
    const char letter = file[at];
    if (letter == '#') {
      at = std::min(file.find_first_of("\r\n", at), file.size());
    } else if (letter == '"') {
      if (const auto text = take_text(file, at)) tokens.push_back({LangToken::text, *text, start});
      else note_fault(start, "the text is not closed");
    } else if (lang_get_identifier(letter, false)) {
      tokens.push_back(take_word(file, at));
    } else {
      ++at;
      const bool is_blank = letter == ' ' || letter == '\t' || letter == '\r' || letter == '\n';
      if (letter == '=') tokens.push_back({LangToken::assignment, "=", start});
      else if (!is_blank) note_fault(start, "this must stand in quotes");
    }
  }
  tokens.push_back({LangToken::end, "", file.size()});
  if (first_fault) *first_fault = fault_at < file.size() ? at_line(file, fault_at, fault) : "";
  return tokens;
}

// Reads "NAME = VALUE" wherever it stands, and passes over all else.
Languages::Table lang_exec(const std::vector<LangToken>& tokens) {
  auto is_value = [](const LangToken& one) { return one.kind != LangToken::assignment && one.kind != LangToken::end; };
  Languages::Table table;
  for (std::size_t i = 1; i + 1 < tokens.size(); ++i)
    if (tokens[i].kind == LangToken::assignment && is_value(tokens[i - 1]) && is_value(tokens[i + 1])) {
      table[tokens[i - 1].value] = tokens[i + 1].value;
      ++i;
    }
  return table;
}
