/*
 * Turns ini text into a list of sections, each a list of lines in file order, and back again.
 * Reading cuts the text into lines, strips blanks and undoes escapes; `text` puts the escapes
 * back, so keys and values survive the round trip. Lines without a usable key stay in the list
 * with an empty key, which is why lookups and edits refuse an empty key. Lookups and edits scan
 * the list directly, with no index to keep in step.
 */
#include "engine/ini.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <iterator>
#include <limits>
#include <optional>

#include "engine/utf8.h"

// ---- Texts in a line ---------------------------------------------------------------------------

// Characters that cannot stand in a line, and those of `reserved`, become a backslash and a letter, or \x and two
// digits.
static std::string escaped(char c, std::string_view reserved) {
  if (c == '\\' || c == '"') return {'\\', c};
  if (c == '\n') return "\\n";
  // Where char is signed, the bytes of a UTF-8 letter are negative; they are no control characters
  // and pass unchanged.
  const bool is_control = c >= 0 && c < ' ';
  if (!is_control && reserved.find(c) == reserved.npos) return {c};
  char code[5];
  // Without the cast, a negative char would widen to eight digits and be cut off: 0xEF has to give
  // \xef.
  std::snprintf(code, sizeof code, "\\x%02x", static_cast<unsigned char>(c));
  return code;
}
static std::string escaped(std::string_view text, std::string_view reserved = "") {
  std::string out;
  for (char c : text) out += escaped(c, reserved);
  return out;
}

// The character that a text like "\x1f" at the beginning stands for, if there is one
static std::optional<char> hex_code(std::string_view text) {
  if (!text.starts_with("\\x") || text.size() < 4) return {};
  unsigned code = 0;
  const char* const end = text.data() + 4;
  // Both digits must be hexadecimal: "\x1g" stops the conversion early and stays as it is written.
  if (std::from_chars(text.data() + 2, end, code, 16).ptr != end) return {};
  return static_cast<char>(code);
}

// Goes from left to right and takes an escaped backslash as a pair first, so that the n in `\\n`
// stays a letter. A backslash that begins no known escape is kept.
static std::string unescaped(std::string_view text) {
  std::string out;
  auto take = [&](char meant, std::size_t length) {
    out += meant;
    text.remove_prefix(length);
  };
  while (!text.empty()) {
    if (text.starts_with("\\\\") || text.starts_with("\\\"")) take(text[1], 2);
    else if (text.starts_with("\\n")) take('\n', 2);
    else if (const std::optional<char> meant = hex_code(text)) take(*meant, 4);
    else take(text[0], 1);
  }
  return out;
}

static std::string_view trimmed(std::string_view text) {
  std::size_t first = text.find_first_not_of(" \t\r");
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

// ---- The whole document ------------------------------------------------------------------------

Ini::Ini(std::string_view text) {
  text = text.substr(0, text.find('\0'));
  // Blank lines are counted too, so that the number in a fault is the line's place in the file.
  for (int number = 1; !text.empty(); ++number) {
    std::string_view line = trimmed(utf8::take_line(text));
    while (line.starts_with("\xEF\xBB\xBF")) line = trimmed(line.substr(3));  // a mark of some text editors
    if (!line.empty()) read_line(line, number);
  }
}

void Ini::read_line(std::string_view line, int number) {
  // The line must not be empty, which the constructor ensures. A repeated heading begins another
  // section of the same name.
  if (line.front() == '[' && line.back() == ']') {
    sections_.push_back({unescaped(line.substr(1, line.size() - 2)), {}});
    return;
  }

  if (sections_.empty()) sections_.emplace_back();
  std::vector<Line>& lines = sections_.back().lines;
  const std::size_t equals = line.find('=');
  const std::string_view key = trimmed(line.substr(0, equals));
  const std::string_view value = equals == line.npos ? "" : trimmed(line.substr(equals + 1));
  const bool is_comment = line.front() == ';' || line.front() == '#';
  const bool has_key = equals != line.npos && !key.empty();
  // True for `"abc` and for a lone quote, but not for `ab"c`, whose last quote is at 2.
  const bool is_cut_off = value.rfind('"') == 0;  // the quote that begins the text is the only one
  const char* fault = nullptr;
  if (!has_key) fault = "neither a [section] nor key = value";
  else if (is_cut_off) fault = "the text is not closed";
  if (is_comment || fault) {
    lines.push_back({"", std::string(line)});
    if (!is_comment && fault_.empty()) fault_ = "line " + std::to_string(number) + ": " + fault;
    return;
  }
  const bool is_quoted = value.starts_with('"');
  // For `"ab"` the last quote is at 3, which leaves 2 characters. What follows the last quote is
  // dropped. A value without quotes is taken literally, backslashes included.
  const std::string text = is_quoted ? unescaped(value.substr(1, value.rfind('"') - 1)) : std::string(value);
  lines.push_back({unescaped(key), text});
}

std::string Ini::text() const {
  // In a key, these would be read as blanks at its edge, as its end, or as the beginning of a comment, a section or a
  // mark of some text editors.
  constexpr std::string_view reserved_in_keys = " =;#[\xEF";
  std::string out;
  for (const Section& section : sections_) {
    // A section without a name further down needs its "[]", or its lines would join the section
    // above when read again.
    const bool before_any_heading = section.name.empty() && out.empty();
    if (!before_any_heading) out += "[" + escaped(section.name) + "]\n";
    for (const Line& line : section.lines)
      if (line.key.empty()) out += line.value + "\n";
      else out += escaped(line.key, reserved_in_keys) + "=\"" + escaped(line.value) + "\"\n";
  }
  return out;
}

// ---- Values ------------------------------------------------------------------------------------

// Goes through all lines: with some fifty sections of some fifty keys, this is as fast as a hash.
const std::string* Ini::find(std::string_view section, std::string_view key) const {
  // An empty key would match comments.
  if (key.empty()) return nullptr;
  for (const Section& candidate : sections_)
    if (candidate.name == section)
      for (const Line& line : candidate.lines)
        if (line.key == key) return &line.value;
  return nullptr;
}

// Keys that stand before any heading do not count.
bool Ini::empty() const {
  for (const Section& section : sections_)
    for (const Line& line : section.lines)
      if (!section.name.empty() && !line.key.empty()) return false;
  return true;
}

bool Ini::has(std::string_view section, std::string_view key) const { return find(section, key); }

double Ini::number(std::string_view section, std::string_view key, double otherwise) const {
  const std::string* found = find(section, key);
  double value = otherwise;
  if (found) std::from_chars(found->data(), found->data() + found->size(), value);
  // A text that is no number leaves `value` at `otherwise`, "12px" gives 12, and "inf" or "nan" is
  // turned down here.
  return std::isfinite(value) ? value : otherwise;
}

int Ini::whole(std::string_view section, std::string_view key, int otherwise) const {
  using Limits = std::numeric_limits<int>;  // a file may say anything
  // Clamped before the cast, which is undefined for a double beyond int. The cast cuts towards
  // zero: -2.9 gives -2.
  return static_cast<int>(std::clamp<double>(number(section, key, otherwise), Limits::min(), Limits::max()));
}

std::string Ini::text(std::string_view section, std::string_view key, std::string_view otherwise) const {
  const std::string* found = find(section, key);
  return found ? *found : std::string(otherwise);
}

void Ini::set(std::string_view section, std::string_view key, double value) {
  char digits[32];  // as few as read back equal
  set(section, key, std::string_view(digits, std::to_chars(digits, std::end(digits), value).ptr));
}

// Changes the first line with this key, the one that `find` returns, and appends a line only if no
// section of this name has the key.
void Ini::set(std::string_view section, std::string_view key, std::string_view value) {
  if (key.empty()) return;
  Section* home = nullptr;  // the first section of this name: a file may have several
  for (Section& candidate : sections_) {
    if (candidate.name != section) continue;
    if (!home) home = &candidate;
    for (Line& line : candidate.lines)
      if (line.key == key) {
        line.value = value;
        return;
      }
  }
  if (!home) home = &sections_.emplace_back(Section{std::string(section), {}});
  home->lines.push_back({std::string(key), std::string(value)});
}

// Removes every line with this key, since a later duplicate would otherwise come to light. The
// section itself stays, even without lines.
void Ini::erase(std::string_view section, std::string_view key) {
  for (Section& candidate : sections_)
    if (candidate.name == section)
      std::erase_if(candidate.lines, [&](const Line& line) { return !key.empty() && line.key == key; });
}
void Ini::erase(std::string_view section) {
  std::erase_if(sections_, [&](const Section& candidate) { return candidate.name == section; });
}

// Carries an edit over to a document that may have changed by itself: if `before` says 10, `after`
// 12 and this one 15, it becomes 12, while keys found in neither are left alone. Comments are not
// carried over, as `set` and `erase` ignore their empty keys.
void Ini::add_changes(const Ini& before, const Ini& after) {
  for (const Section& section : after.sections_)
    for (const Line& line : section.lines) {
      const std::string* old_value = before.find(section.name, line.key);
      if (!old_value || *old_value != line.value) set(section.name, line.key, line.value);
    }
  for (const Section& section : before.sections_)
    for (const Line& line : section.lines)
      if (!after.has(section.name, line.key)) erase(section.name, line.key);
}
