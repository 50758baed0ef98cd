// Fonts, and texts that are drawn with them.

#include "engine/draw/art.h"
#include "engine/draw/letters.h"
#include "engine/files.h"
#include "engine/font.h"
#include "engine/utf8.h"

namespace draw {

// ---- Fonts -------------------------------------------------------------------------------------

struct Font::Pictures {
  Art art;
  // Puts the letters into pages, if that is still to be done. This waits for the first text that is drawn, because a
  // font without one needs no graphics card.
  std::function<void(Art&)> put_in_pages;
  void put_in_pages_once() {
    if (put_in_pages) put_in_pages(art);
    put_in_pages = nullptr;
  }
};

static std::vector<char32_t> codes_of(std::string_view letters) {
  std::vector<char32_t> codes;
  while (!letters.empty()) codes.push_back(utf8::next_letter(letters));
  return codes;
}

Font::Font(Sprite strip, std::string_view letters, const Shape& shape)
    : shape_(shape), height_(strip->height), pictures_(std::make_shared<Pictures>()) {
  if (const Art* drawn = drawn_art(strip->name)) use_drawn_letters(codes_of(letters), *drawn);
  else use_own_letters(codes_of(letters), strip);
  if (!shape_.proportional)
    for (Letter& letter : letters_) {
      letter.left = 0;
      letter.width = strip->width;
    }
  finish();
}

// The build has drawn the strip, and each letter as wide as its piece.
void Font::use_drawn_letters(const std::vector<char32_t>& codes, const Art& drawn) {
  pictures_->art = drawn;
  const int count = std::min(drawn.frames(), static_cast<int>(codes.size()));
  for (int frame = 0; frame < count; ++frame) {
    const Piece& piece = drawn.frame(frame)[0];
    letters_.push_back({codes[frame], frame, double(piece.x), double(piece.width)});
  }
}

// Cuts a letter out of a strip in which all letters are equally wide.
static Pixels letter_of(const Pixels& strip, int frame, int width) {
  Pixels letter(width, strip.height);
  for (int y = 0; y < letter.height; ++y)
    for (int x = 0; x < width; ++x) letter.at(x, y) = strip.at(frame * width + x, y);
  return letter;
}

Font::Font(const std::string& image_file, std::string_view letters, const Shape& shape)
    : shape_(shape), pictures_(std::make_shared<Pictures>()) {
  const std::vector<char32_t> codes = codes_of(letters);
  Pixels strip;
  try {
    strip = read_png(image_file);
  } catch (const std::runtime_error& error) {
    log_line(error.what());
    return;
  }
  const int count = static_cast<int>(codes.size());
  const int width = std::min(strip.width / std::max(count, 1), device::page_side);
  height_ = strip.height;
  for (int frame = 0; frame < count; ++frame) letters_.push_back({codes[frame], frame, 0, double(width)});
  pictures_->put_in_pages = [strip = std::move(strip), count, width](Art& art) {
    for (int frame = 0; frame < count; ++frame) art.pieces.push_back(put_in_page(letter_of(strip, frame, width)));
  };
  finish();
}

// Sorts the letters, and makes a blank as wide as the average letter, unless the shape says how wide it is.
void Font::finish() {
  auto before = [](const Letter& a, const Letter& b) { return a.code < b.code; };
  std::stable_sort(letters_.begin(), letters_.end(), before);
  if (shape_.blank || letters_.empty()) return;
  double average = 0;
  for (const Letter& letter : letters_) average += letter.width / static_cast<double>(letters_.size());
  shape_.blank = std::round(average);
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

// ---- The engine's own letters, for a strip that the build has not drawn -------------------------

// The room that each of some letters needs, before it is enlarged.
struct Extent {
  int width = 1;
  int first_row = DrawnLetter::height, last_row = 0;  // of all that they cover
  int rows() const { return last_row - first_row + 1; }
};
static Extent extent_of(const std::vector<char32_t>& codes) {
  Extent extent;
  for (char32_t code : codes) {
    const DrawnLetter& drawn = drawn_letter(code);
    extent.width = std::max(extent.width, drawn.width);
    for (int row = 0; row < DrawnLetter::height; ++row) {
      if (!drawn.rows[row]) continue;
      extent.first_row = std::min(extent.first_row, row);
      extent.last_row = std::max(extent.last_row, row);
    }
  }
  return extent;
}

static Pixels picture_of(const DrawnLetter& letter, int first_row, int rows, int outline) {
  Pixels image(letter.width + 2 * outline, rows + 2 * outline);
  auto paint = [&](int dx, int dy, Colour colour) {
    for (int y = 0; y < rows; ++y)
      for (int x = 0; x < letter.width; ++x)
        if (letter.at(x, first_row + y)) image.at(x + dx, y + dy) = colour;
  };
  for (int dy = 0; dy <= 2 * outline; ++dy)
    for (int dx = 0; dx <= 2 * outline; ++dx) paint(dx, dy, black);
  paint(outline, outline, white);
  return image;
}

// Enlarges the letters as far as the strip's frames allow. Without a strip they keep their size.
void Font::use_own_letters(const std::vector<char32_t>& codes, Sprite strip) {
  const Extent extent = extent_of(codes);
  const int outline = strip && shape_.outline ? 1 : 0;   // pixels
  const int plain_height = extent.rows() + 2 * outline;  // pixels before the zoom
  int zoom = 1;
  if (strip) {
    const int fits_down = strip->height / plain_height, fits_across = strip->width / extent.width;
    zoom = std::max(std::min(fits_down, fits_across), 1);
  } else {
    height_ = plain_height;
  }
  const int beside_letter = outline ? 2 * outline : 1;  // columns: its outline, or a gap before the next letter
  for (std::size_t i = 0; i < codes.size(); ++i) {
    const double width = (drawn_letter(codes[i]).width + beside_letter) * zoom;
    letters_.push_back({.code = codes[i], .frame = static_cast<int>(i), .left = 0, .width = width});
  }
  const int top = (static_cast<int>(height_) - plain_height * zoom) / 2;
  pictures_->put_in_pages = [codes, extent, outline, zoom, top](Art& art) {
    for (char32_t code : codes) {
      const Pixels picture = picture_of(drawn_letter(code), extent.first_row, extent.rows(), outline);
      Piece& piece = art.pieces.emplace_back(put_in_page(picture));
      piece.zoom = static_cast<std::int16_t>(zoom);
      piece.y = static_cast<std::int16_t>(top);
    }
  };
}

// ---- Text --------------------------------------------------------------------------------------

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
  const device::Paint paint = paint_of(look);
  font().pictures_->put_in_pages_once();
  const Art& pictures = font().pictures_->art;
  double line_y = y - share_before(pen.align_y) * text_height(text) * scale;
  while (!text.empty()) {
    std::string_view line = utf8::take_line(text);
    double letter_x = x - share_before(pen.align_x) * line_width(line) * scale;
    while (!line.empty()) {
      const char32_t code = utf8::next_letter(line);
      if (const Font::Letter* letter = font().find(code))
        for (const Piece& piece : pictures.frame(letter->frame))
          put(piece, matrix_of(letter_x, line_y, letter->left, 0, look), paint);
      letter_x += font().letter_width(code) * scale;
    }
    line_y += font().line_height() * scale;
  }
}

}  // namespace draw
