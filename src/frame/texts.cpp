#include "frame/texts.h"

#include <cmath>
#include <cstdio>

ValueText::ValueText(double number) {
  char digits[400];  // the largest number has 309
  std::snprintf(digits, sizeof digits, number == std::floor(number) ? "%.0f" : "%.2f", number);
  assign(digits);
}

std::string embed_value_string(std::string text, const std::vector<ValueText>& values) {
  std::size_t from = 0;  // behind the last value, which may contain a "%" itself
  for (const ValueText& value : values) {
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
  for (char letter : std::string(text) + ' ') {  // the blank ends the last word of a sentence
    if (letter != separator) {
      piece += letter;
      continue;
    }
    pieces.push_back(piece);
    piece.clear();
  }
  return pieces;  // without what follows the last separator of a list
}
