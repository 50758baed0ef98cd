#pragma once
// The engine's own letters: for labels, for text without a font, and for fonts that are not drawn yet.

#include <array>
#include <cstdint>
#include <string_view>

namespace draw {

struct DrawnLetter {
  static constexpr int height = 11;  // two rows for accents, seven for the letter, two below the line
  int width = 0;
  std::array<std::uint8_t, height> rows{};  // the highest of five bits is the left pixel
  bool at(int x, int y) const { return rows[y] >> (4 - x) & 1; }
};
const DrawnLetter& drawn_letter(char32_t code);  // an empty box if there is no such letter

char32_t next_letter(std::string_view& text);  // takes one off the front; damaged UTF-8 gives U+FFFD
// How much of a text, at most `most` bytes, ends with a whole letter.
std::size_t whole_letters(std::string_view text, std::size_t most);
std::string_view take_line(std::string_view& text);  // the same for a line, without its end

}  // namespace draw
