// Fonts: the pictures of their letters, how wide these are, and lines that are drawn with them.

#include "engine/font.h"

#include "engine/draw/art.h"
#include "engine/draw/letters.h"
#include "engine/files.h"
#include "engine/utf8.h"

namespace draw {

struct Font::Pictures {
  Art art;
  // Letters that are still to be put in pages. This waits for the first text that is drawn, because a font without one
  // needs no graphics card.
  std::vector<Pixels> images;
  int zoom = 1, top = 0;  // of these
  const Art& in_pages() {
    for (const Pixels& image : images) {
      Piece& piece = art.pieces.emplace_back(put_in_page(image));
      piece.zoom = zoom;
      piece.y = top;
    }
    images.clear();
    return art;
  }
};

static std::vector<char32_t> codes_of(std::string_view letters) {
  std::vector<char32_t> codes;
  while (!letters.empty()) codes.push_back(utf8::next_letter(letters));
  return codes;
}

// ---- Letters of a sprite or of an image file ---------------------------------------------------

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
    log_fault(error.what());
    return;
  }
  const int count = static_cast<int>(codes.size());
  const int width = std::min(strip.width / std::max(count, 1), device::page_side);
  height_ = strip.height;
  for (int frame = 0; frame < count; ++frame) {
    letters_.push_back({codes[frame], frame, 0, double(width)});
    pictures_->images.push_back(letter_of(strip, frame, width));
  }
  finish();
}

// Sorts the letters, and makes a blank as wide as the average letter, unless the shape says how wide it is.
void Font::finish() {
  std::ranges::stable_sort(letters_, {}, &Letter::code);
  if (shape_.blank || letters_.empty()) return;
  double average = 0;
  for (const Letter& letter : letters_) average += letter.width / static_cast<double>(letters_.size());
  shape_.blank = std::round(average);
}

// ---- The engine's own letters, for a strip that the build has not drawn -------------------------

// What some letters cover, in pixels before they are enlarged
struct Extent {
  int width = 1;  // of the widest
  int first_row = OwnLetter::height, last_row = 0;
  int rows() const { return last_row - first_row + 1; }
};
static Extent extent_of(const std::vector<char32_t>& codes) {
  Extent extent;
  for (char32_t code : codes) {
    const OwnLetter& letter = own_letter(code);
    extent.width = std::max(extent.width, letter.width);
    for (int row = 0; row < OwnLetter::height; ++row) {
      if (!letter.rows[row]) continue;
      extent.first_row = std::min(extent.first_row, row);
      extent.last_row = std::max(extent.last_row, row);
    }
  }
  return extent;
}

static Pixels picture_of(const OwnLetter& letter, const Extent& extent, int outline) {
  Pixels image(letter.width + 2 * outline, extent.rows() + 2 * outline);
  auto paint = [&](int left, int top, Colour colour) {
    for (int y = 0; y < extent.rows(); ++y)
      for (int x = 0; x < letter.width; ++x)
        if (letter.at(x, extent.first_row + y)) image.at(left + x, top + y) = colour;
  };
  for (int top = 0; top <= 2 * outline; ++top)
    for (int left = 0; left <= 2 * outline; ++left) paint(left, top, black);
  paint(outline, outline, white);
  return image;
}

// Enlarges the letters as far as the strip's frames allow. Without a strip they keep their size, and have no outline.
void Font::use_own_letters(const std::vector<char32_t>& codes, Sprite strip) {
  const Extent extent = extent_of(codes);
  const int outline = strip && shape_.outline ? 1 : 0;   // pixels
  const int plain_height = extent.rows() + 2 * outline;  // before the zoom
  const int zoom = std::max(std::min(strip->height / plain_height, strip->width / extent.width), 1);
  if (!strip) height_ = plain_height;

  const int beside_letter = outline ? 2 * outline : 1;  // columns: its outline, or a gap before the next letter
  for (int i = 0; i < std::ssize(codes); ++i) {
    const OwnLetter& letter = own_letter(codes[i]);
    const double width = (letter.width + beside_letter) * zoom;
    letters_.push_back({.code = codes[i], .frame = i, .left = 0, .width = width});
    pictures_->images.push_back(picture_of(letter, extent, outline));
  }
  pictures_->zoom = zoom;
  pictures_->top = (static_cast<int>(height_) - plain_height * zoom) / 2;
}

// ---- All letters -------------------------------------------------------------------------------

const Font::Letter* Font::find(char32_t code) const {
  const auto at = std::ranges::lower_bound(letters_, code, {}, &Letter::code);
  return at != letters_.end() && at->code == code ? &*at : nullptr;
}

double Font::letter_width(char32_t code) const {
  const Letter* letter = find(code);
  return (letter ? letter->width : shape_.blank) + shape_.spacing;
}

void Font::draw_line(std::string_view line, double x, double y, const Look& look) const {
  const device::Paint paint = paint_of(look);
  const Art& pictures = pictures_->in_pages();
  while (!line.empty()) {
    const char32_t code = utf8::next_letter(line);
    if (const Letter* letter = find(code))
      for (const Piece& piece : pictures.frame(letter->frame))
        put(piece, matrix_of({x, y}, {letter->left, 0}, look), paint);
    x += letter_width(code) * look.scale_x;
  }
}

}  // namespace draw
