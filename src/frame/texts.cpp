#include "frame/texts.h"

#include <cmath>
#include <cstdio>
#include <utility>

Shown::Shown(double number) {
  char digits[400];  // the largest number has 309
  std::snprintf(digits, sizeof digits, number == std::floor(number) ? "%.0f" : "%.2f", number);
  assign(digits);
}

double number_within(double min, double max, const Ini& ini, std::string_view file, std::string_view section,
                     std::string_view key, double otherwise) {
  const double value = ini.number(section, key, NAN);
  if (value >= min && value <= max) return value;
  if (ini.has(section, key))
    complain(file, ": ", section, ", ", key, ": no such value: ", ini.text(section, key).substr(0, 40));
  return otherwise;
}

std::string embed_value_string(std::string text, const std::vector<Shown>& values) {
  std::size_t from = 0;  // behind the last value, which may contain a "%" itself
  for (const Shown& value : values) {
    const std::size_t gap = text.find('%', from);
    if (gap == std::string::npos) break;
    text.replace(gap, 1, value);
    from = gap + value.size();
  }
  return text;
}

std::vector<std::string> string_split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  std::string piece;
  for (char letter : text) {
    if (letter == separator) pieces.push_back(std::exchange(piece, {}));
    else piece += letter;
  }
  const bool are_words = separator == ' ';  // no blank follows the last word
  if (are_words) pieces.push_back(piece);
  return pieces;
}
