// How icons of keys and buttons are drawn. The cap of a key with a long name is stretched.
#include <algorithm>
#include <cmath>

#include "engine/draw.h"
#include "frame/languages.h"
#include "input/icons.h"

constexpr double cap_size = 32;  // width and height of a key cap in pixels
constexpr double cap_side = 14;  // the part at each end that is never stretched

double input_icon::width() const {
  constexpr double beside_the_word = 11;
  if (str.size() < 2) return cap_size;
  const draw::With with({.font = lang_get_font("tutorialfont")});
  return std::max(cap_size, std::ceil(draw::text_width(str)) + 2 * beside_the_word);
}

// Draws a cap that is wider than its picture: the sides as they are, the part between them stretched.
static void draw_wide_cap(const input_icon& icon, double width, double x, double y, const draw::Look& look) {
  const struct {
    double from, length;  // in the picture
    double begin, end;    // on the wide cap
  } parts[] = {
      {.from = 0, .length = cap_side, .begin = 0, .end = cap_side},
      {.from = cap_side, .length = cap_size - 2 * cap_side, .begin = cap_side, .end = width - cap_side},
      {.from = cap_size - cap_side, .length = cap_side, .begin = width - cap_side, .end = width},
  };
  for (const auto& part : parts) {
    const double left = std::round(part.begin * look.scale_x), right = std::round(part.end * look.scale_x);
    draw::Look stretched = look;
    stretched.scale_x = (right - left) / part.length;
    draw::sprite_part(icon.sprite, icon.frame, part.from, 0, part.length, cap_size, x + left, y, stretched);
  }
}

static void write_on_cap(const std::string& word, double width, double x, double y, double scale) {
  constexpr double middle_of_cap = 14;
  const draw::With with({.colour = black, .alpha = draw::pen.alpha, .font = lang_get_font("tutorialfont"),
                         .align_x = draw::Align::centre, .align_y = draw::Align::middle});
  draw::text(x + std::floor(width / 2) * scale, y + middle_of_cap * scale, word, scale);
}

void draw_icon(const input_icon& icon, double x, double y, Colour tint, double size) {
  const double width = icon.width(), scale = icon.scale * size;
  const draw::Look look{.scale_x = scale, .scale_y = scale, .tint = tint, .alpha = draw::pen.alpha};
  if (width > cap_size) draw_wide_cap(icon, width, x, y, look);
  else draw::sprite(icon.sprite, icon.frame, x, y, look);
  if (!icon.str.empty()) write_on_cap(icon.str, width, x, y, scale);
}
