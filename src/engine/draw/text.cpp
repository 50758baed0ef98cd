// Texts, drawn and measured with the pen's font.

#include "engine/draw/art.h"
#include "engine/font.h"
#include "engine/utf8.h"

namespace draw {

static const Font& font() {
  static const Font small(Sprite(),  // with all letters of letters.cpp
                          "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789"
                          "!\"#$%&'()*+,-./:;<=>?@[\\]^_`{|}~ÁÉÍÓÚáéíóú▼яиБжидГзвбнль",
                          {.blank = 4});
  return pen.font ? *pen.font : small;
}

static double line_width(std::string_view line) {
  double width = 0;
  while (!line.empty()) width += font().letter_width(utf8::next_letter(line));
  return width;
}

double text_width(std::string_view text) {
  double width = 0;
  while (!text.empty()) width = std::max(width, line_width(utf8::take_line(text)));
  return width;
}
double text_height(std::string_view text) {
  return font().line_height() * (1 + static_cast<double>(std::count(text.begin(), text.end(), '\n')));
}

// The share of a text that lies to the left of its place, or above it
static double share_before(Align align) {
  if (align == Align::left) return 0;
  return align == Align::centre ? 0.5 : 1;
}

void text(double x, double y, std::string_view text, double scale) {
  if (!can_draw()) return;
  const Look look{.scale_x = scale, .scale_y = scale, .tint = pen.colour, .alpha = pen.alpha, .effect = pen.effect};
  double line_y = y - share_before(pen.align_y) * text_height(text) * scale;
  while (!text.empty()) {
    const std::string_view line = utf8::take_line(text);
    font().draw_line(line, x - share_before(pen.align_x) * line_width(line) * scale, line_y, look);
    line_y += font().line_height() * scale;
  }
}

}  // namespace draw
