#pragma once
// Takes texts apart, letter by letter or line by line. All texts of the game are UTF-8, in which a letter has up to
// four bytes.
//
//   while (!text.empty()) draw_letter(utf8::next_letter(text));

#include <cstddef>
#include <string_view>

namespace utf8 {

inline constexpr char32_t damaged = 0xFFFD;  // stands for bytes that are no letter

char32_t next_letter(std::string_view& text);        // takes the first letter off a text that is not empty
std::string_view take_line(std::string_view& text);  // takes the first line off the text, and drops its line end
// The length in bytes, at most `most`, to which the text can be cut without splitting a letter.
std::size_t cut_length(std::string_view text, std::size_t most);

}  // namespace utf8
