/*
 * Writes small texts into images, pixel by pixel, with the engine's own letters. `label` breaks a
 * text into lines, lays cloth under each and writes on it; `number_plate` does the same for one
 * number and keeps the result in a page. Both measure with `written_width`, which must advance
 * just as `write` does.
 */
#include "engine/draw/labels.h"

#include "engine/draw/letters.h"
#include "engine/utf8.h"

namespace draw {

// Right and bottom belong to the box, so x, y, x, y is one pixel. What lies outside the image is
// cut off.
void fill(Pixels& image, Box box, Colour colour) {
  for (int y = std::max(box.top, 0); y <= std::min(box.bottom, image.height - 1); ++y)
    for (int x = std::max(box.left, 0); x <= std::min(box.right, image.width - 1); ++x) image.at(x, y) = colour;
}

namespace {

constexpr int line_height = 1 + OwnLetter::plain_rows;  // a row of cloth, and then the letters, which have no accents

void write(Pixels& image, int left, int top, std::string_view text) {
  while (!text.empty()) {
    const OwnLetter& letter = own_letter(utf8::next_letter(text));
    for (int row = 0; row < OwnLetter::plain_rows; ++row)
      for (int column = 0; column < letter.width; ++column) {
        const int x = left + column, y = top + row;
        if (letter.at(column, OwnLetter::accent_rows + row)) fill(image, {x, y, x, y}, ink);
      }
    left += letter.width + 1;
  }
}
int written_width(std::string_view text) {
  int width = 0;
  while (!text.empty()) width += own_letter(utf8::next_letter(text)).width + 1;
  // Includes the gap after the last letter: widths 5 and 3 give 6 + 4 = 10.
  return width;
}

// Breaks a text wherever a line is full, and leaves out the lines for which there is no room.
std::vector<std::string_view> lines_that_fit(std::string_view text, int width, int height) {
  std::vector<std::string_view> lines;
  const int most_lines = height / line_height;
  while (!text.empty() && std::ssize(lines) < most_lines) {
    // Shortens the rest from its end until it fits. A written width of 10 needs 11 columns, with
    // the cloth on the left, hence `>=`. At least 1 stays, or the outer loop would never end.
    std::size_t letters = text.size();
    while (letters > 1 && written_width(text.substr(0, letters)) >= width) --letters;
    lines.push_back(text.substr(0, letters));
    text.remove_prefix(letters);
  }
  return lines;
}

}  // namespace

Pixels label(std::string_view text, int width, int height) {
  const std::vector<std::string_view> lines = lines_that_fit(text, width, height);
  int widest = 0;
  for (std::string_view line : lines) widest = std::max(widest, written_width(line) + 1);
  Pixels image(std::min(widest, width), static_cast<int>(lines.size()) * line_height);
  for (int i = 0; i < static_cast<int>(lines.size()); ++i) {
    const int top = i * line_height;
    fill(image, {0, top, written_width(lines[i]), top + line_height - 1}, cloth);
    write(image, 1, top + 1, lines[i]);
  }
  return image;
}

Piece number_plate(int number) {
  static std::vector<Piece> plates;  // of the numbers from 0 on, as far as they were needed
  // Makes all plates up to this one, so that a plate's index is its number: a first call with 3
  // makes 0 to 3. The number must not be negative.
  while (static_cast<int>(plates.size()) <= number) {
    const std::string digits = std::to_string(plates.size());
    Pixels plate(written_width(digits) + 1, line_height, cloth_shade);
    write(plate, 1, 1, digits);
    plates.push_back(put_in_page(plate));
  }
  return plates[number];
}

}  // namespace draw
