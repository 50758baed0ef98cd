#include "engine/utf8.h"

#include <algorithm>

namespace utf8 {

std::string_view take_line(std::string_view& text) {
  const std::string_view line = text.substr(0, text.find('\n'));
  text.remove_prefix(std::min(line.size() + 1, text.size()));
  return line;
}

// True for a byte of a letter that is not its first: 10 and six bits of the letter's code.
static bool continues_letter(char byte) { return (byte & 0b1100'0000) == 0b1000'0000; }

std::size_t cut_length(std::string_view text, std::size_t most) {
  std::size_t length = std::min(most, text.size());
  while (length > 0 && length < text.size() && continues_letter(text[length])) --length;
  return length;
}

// The number of bytes that follow the first one of a letter. -1: no letter begins with it.
static int bytes_after(unsigned char first) {
  if (first >> 7 == 0b0) return 0;
  if (first >> 5 == 0b110) return 1;
  if (first >> 4 == 0b1110) return 2;
  if (first >> 3 == 0b11110) return 3;
  return -1;
}

char32_t next_letter(std::string_view& text) {
  constexpr char32_t six_bits = 0b11'1111;
  const auto first = static_cast<unsigned char>(text[0]);
  const int more = bytes_after(first);
  text.remove_prefix(1);
  if (more < 0) return damaged;
  if (more == 0) return first;
  char32_t code = first & (six_bits >> more);  // without the bits that say how many bytes follow
  for (int i = 0; i < more; ++i) {
    if (text.empty() || !continues_letter(text[0])) return damaged;
    code = code << 6 | (text[0] & six_bits);
    text.remove_prefix(1);
  }
  return code;
}

}  // namespace utf8
