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
  std::string rest(text);
  if (separator == ' ') rest += ' ';  // no blank follows the last word of a sentence
  std::vector<std::string> pieces;
  std::size_t start = 0;
  for (std::size_t end = rest.find(separator); end != rest.npos; end = rest.find(separator, start)) {
    pieces.push_back(rest.substr(start, end - start));
    start = end + 1;
  }
  return pieces;
}
