/*
 * Parses JSON text within limits of size and depth, and hands out single values once their
 * presence, type and range are checked. Callers go from parse() to number(), text(), list() and
 * flag(), which fetch through value(); a failed check throws a std::runtime_error. shown()
 * prepares a file's text for a message.
 */
#include "devtools/editor/json.h"

#include <stdexcept>

#include "engine/utf8.h"
#include "frame/utilities.h"

namespace outside {

[[noreturn]] static void refuse(const char* key, std::string_view why) {
  throw std::runtime_error(concat("\"", key, "\" ", why));
}

Json parse(std::string_view text) {
  constexpr int deepest = 16;
  // The error for the depth is no Json::exception, so it passes the catch below and keeps its own
  // message.
  const auto watch_depth = [](int depth, Json::parse_event_t, Json&) {
    if (depth > deepest) throw std::runtime_error("it is nested too deeply");
    return true;
  };
  if (text.size() > largest_file) throw std::runtime_error("it is too large");
  try {
    return Json::parse(text.begin(), text.end(), watch_depth);
  } catch (const Json::exception&) {
    throw std::runtime_error("it is no JSON text");
  }
}

// The result refers into `record` and must not outlive it.
const Json& value(const Json& record, const char* key) {
  if (!record.is_object()) refuse(key, "is missing, because its parent is no record");
  const auto found = record.find(key);
  if (found == record.end()) refuse(key, "is missing");
  return *found;
}

double number(const Json& record, const char* key, double min, double max) {
  const Json& found = value(record, key);
  if (!found.is_number()) refuse(key, "is no number");
  const double number = found.get<double>();
  // Both bounds are allowed. Written as a negation, the test also refuses NaN, for which both
  // comparisons are false.
  if (!(number >= min && number <= max)) refuse(key, "is out of range");
  return number;
}

std::string text(const Json& record, const char* key) {
  const Json& found = value(record, key);
  if (!found.is_string()) refuse(key, "is no text");
  return found.get<std::string>();
}

const Json& list(const Json& record, const char* key, std::size_t most) {
  const Json& found = value(record, key);
  if (!found.is_array()) refuse(key, "is no list");
  if (found.size() > most) refuse(key, "is too long");
  return found;
}

bool flag(const Json& record, const char* key, bool otherwise) {
  if (!record.is_object() || !record.contains(key)) return otherwise;
  const Json& found = value(record, key);
  if (!found.is_boolean()) refuse(key, "is neither true nor false");
  return found.get<bool>();
}

static bool can_be_shown(char32_t letter) {
  const bool is_control = letter < 32 || (letter >= 127 && letter < 160);
  return !is_control && letter != utf8::damaged;
}

std::string shown(std::string_view text) {
  constexpr int most_letters = 80;
  std::string clean;
  int letters = 0;
  while (!text.empty() && letters < most_letters) {
    const std::string_view before = text;
    const char32_t letter = utf8::next_letter(text);
    if (!can_be_shown(letter)) continue;
    // next_letter() has cut the letter off the front of `text`, so the difference in size is its
    // length: 5 bytes before and 3 after copy 2. Letters left out do not count towards the 80.
    clean += before.substr(0, before.size() - text.size());
    ++letters;
  }
  return clean;
}

}  // namespace outside
