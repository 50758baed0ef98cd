#include "engine/draw_art.h"
#include "engine/draw_letters.h"

namespace draw {

// ---- Letters that are not drawn yet: the engine's own, as large as the strip allows --------------

static Piece letter_piece(const DrawnLetter& letter) {
  Image image(letter.width, DrawnLetter::height);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if (letter.at(x, y)) image.at(x, y) = white;
  return keep(image);
}

// ---- Fonts -------------------------------------------------------------------------------------

Font::Font(Sprite strip, std::string_view letters, const Shape& shape) : shape_(shape) {
  const int zoom = std::max(strip->height / (DrawnLetter::height - 2), 1);
  height_ = strip ? strip->height : DrawnLetter::height;
  for (int frame = 0; !letters.empty(); ++frame) {
    const char32_t code = next_letter(letters);
    const DrawnLetter* drawn = drawn_letter(code);
    letters_.push_back({code, frame, 0, (drawn ? drawn->width + 1.0 : 0) * zoom});
  }
  std::sort(letters_.begin(), letters_.end(), [](const Letter& a, const Letter& b) { return a.code < b.code; });
  if (!shape_.blank) shape_.blank = 4 * zoom;
}

const Font::Letter* Font::find(char32_t letter) const {
  auto at = std::lower_bound(letters_.begin(), letters_.end(), letter,
                             [](const Letter& one, char32_t code) { return one.code < code; });
  return at != letters_.end() && at->code == letter ? &*at : nullptr;
}
double Font::letter_width(char32_t letter) const {
  const Letter* found = find(letter);
  return (found ? found->width : shape_.blank) + shape_.spacing;
}

static const Font& small_font() {
  static const Font font(Sprite(), "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789!\"#$%&'()*+,-./:;<=>?@[\\]^_`{|}~", {});
  return font;
}
static const Font& font() { return pen.font ? *pen.font : small_font(); }

// ---- Text --------------------------------------------------------------------------------------

static std::string_view take_line(std::string_view& text) {
  const std::string_view line = text.substr(0, text.find('\n'));
  text.remove_prefix(std::min(line.size() + 1, text.size()));
  return line;
}
static double line_width(std::string_view line) {
  double width = 0;
  while (!line.empty()) width += font().letter_width(next_letter(line));
  return width;
}

double text_width(std::string_view text) {
  double width = 0;
  while (!text.empty()) width = std::max(width, line_width(take_line(text)));
  return width;
}
double text_height(std::string_view text) {
  return font().line_height() * (1 + static_cast<double>(std::count(text.begin(), text.end(), '\n')));
}

void text(double x, double y, std::string_view text, double scale) {
  if (!device::target().texture) return;
  static std::unordered_map<char32_t, Piece> pieces;
  auto share = [](Align align) { return static_cast<int>(align) / 2.0; };
  const device::Transform& view = device::target().transform;
  double line_y = y - share(pen.align_y) * text_height(text) * scale;
  const double zoom = font().line_height() > 11 ? std::floor(font().line_height() / 9) : 1;
  Colour tint = pen.colour;
  tint.a = static_cast<std::uint8_t>(tint.a * std::clamp(pen.alpha, 0.0, 1.0));
  while (!text.empty()) {
    std::string_view line = take_line(text);
    double line_x = x - share(pen.align_x) * line_width(line) * scale;
    while (!line.empty()) {
      const char32_t code = next_letter(line);
      if (const DrawnLetter* letter = drawn_letter(code); letter && font().has(code)) {
        if (!pieces.contains(code)) pieces[code] = letter_piece(*letter);
        const double size = scale * zoom;
        put(pieces[code], {std::round(line_x * view.scale_x + view.shift_x), std::round(line_y * view.scale_y + view.shift_y), size, 0, 0, size}, {tint});
      }
      line_x += font().letter_width(code) * scale;
    }
    line_y += font().line_height() * scale;
  }
}

}  // namespace draw
