/*
 * Turns numbers into text and back, fills values into sentences, and cuts texts into pieces. The
 * functions share no state: each works on its own copy or only reads its argument.
 */
#include "frame/texts.h"

#include <charconv>
#include <cmath>
#include <cstdio>
#include <stdexcept>

ValueText::ValueText(double number) {
  char digits[400];  // the largest number has 309
  std::snprintf(digits, sizeof digits, number == std::floor(number) ? "%.0f" : "%.2f", number);
  text = digits;
}

std::string embed_value_string(std::string text, const std::vector<ValueText>& values) {
  std::size_t from = 0;  // behind the last value, which may contain a "%" itself
  // With "%/%", 5 and 10 give "5/10". Surplus values are ignored, and a "%" without a value stays.
  for (const auto& [value] : values) {
    const std::size_t gap = text.find('%', from);
    if (gap == text.npos) break;
    text.replace(gap, 1, value);
    from = gap + value.size();
  }
  return text;
}

std::string in_capitals(std::string text) {
  for (char& letter : text)
    if (letter >= 'a' && letter <= 'z') letter = static_cast<char>(letter - 'a' + 'A');
  return text;
}

std::vector<std::string> string_split(std::string_view text, char separator) {
  std::string rest(text);
  if (separator == ' ') rest += ' ';  // no blank follows the last word of a sentence
  std::vector<std::string> pieces;
  // Only what a separator ends becomes a piece, so "12,7" without a last comma gives just "12".
  // Two separators in a row give an empty piece.
  for (std::size_t end; (end = rest.find(separator)) != rest.npos; rest.erase(0, end + 1))
    pieces.push_back(rest.substr(0, end));
  return pieces;
}

int whole_number(const std::string& text) {
  int value = 0;
  auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
  // `from_chars` stops at the first character that does not fit, so "60x" is caught by `end`. An
  // empty text or a number too large for an int sets `fault`.
  if (fault != std::errc{} || end != text.data() + text.size() || value < 0)
    throw std::runtime_error("\"" + text + "\" is no whole number");
  return value;
}
