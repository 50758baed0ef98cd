#pragma once
// The engine's own letters: for labels, for text without a font, and for fonts that are not drawn yet.

#include <array>
#include <cstdint>

namespace draw {

struct OwnLetter {
  static constexpr int accent_rows = 2;  // above the letter
  static constexpr int plain_rows = 9;   // seven for the letter, two below the line
  static constexpr int height = accent_rows + plain_rows;
  int width = 0;                            // pixels, at most five
  std::array<std::uint8_t, height> rows{};  // the highest of five bits is the left pixel
  bool at(int x, int y) const { return rows[y] & 0b10000 >> x; }
};
const OwnLetter& own_letter(char32_t code);  // an empty box if there is no such letter

}  // namespace draw
