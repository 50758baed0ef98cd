#pragma once
// The engine's own letters: for labels, for text without a font, and for fonts that are not drawn yet. Below them are
// the functions that take a text apart.

#include <array>
#include <cstdint>
#include <string_view>

namespace draw {

struct DrawnLetter {
  static constexpr int height = 11;  // two rows for accents, seven for the letter, two below the line
  int width = 0;                            // pixels, at most five
  std::array<std::uint8_t, height> rows{};  // the highest of five bits is the left pixel
  bool at(int x, int y) const { return rows[y] >> (4 - x) & 1; }
};
const DrawnLetter& drawn_letter(char32_t code);  // an empty box if there is no such letter

// ---- Taking a text apart -----------------------------------------------------------------------

char32_t next_letter(std::string_view& text);        // takes the first letter off the text; U+FFFD if it is damaged
std::string_view take_line(std::string_view& text);  // takes the first line off the text, and drops its line end
// The number of bytes, at most `most`, after which the text can be cut without splitting a letter.
std::size_t whole_letters(std::string_view text, std::size_t most);

}  // namespace draw
