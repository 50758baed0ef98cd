/*
 * Measures strings and draws them as rows of letter pictures. A font is a table of letters with
 * their frames and widths; the pictures come from a drawn strip, an image file or the engine's own
 * letters. Both constructors fill the table and end with finish(), which sorts it for the binary
 * search in find(). Measuring and drawing both advance by letter_width(), so aligned lines fit
 * their measure. Pictures that a font makes itself wait for the first call of pictures().
 */
#include "engine/draw_art.h"
#include "engine/draw_letters.h"
#include "engine/files.h"

namespace draw {

// ---- Fonts -------------------------------------------------------------------------------------

Font::Font(Sprite strip, std::string_view letters, const Shape& shape) : shape_(shape), height_(strip->height) {
  const Art* art = drawn_art(strip->name);
  // Points to the art without owning it, so the art has to outlive the font.
  if (art) pictures_ = std::shared_ptr<const Art>(std::shared_ptr<void>(), art);
  for (int frame = 0; !letters.empty(); ++frame) {
    const char32_t code = next_letter(letters);
    if (!art) letters_.push_back({code, frame, 0, 0});
    // Letters beyond the last drawn frame are left out of the table and later take the width of a
    // blank.
    if (!art || frame >= art->frames()) continue;
    const Piece& piece = art->frame(frame)[0];
    letters_.push_back({code, frame, double(piece.x), double(piece.width)});
  }
  if (!art) measure_stand_ins(strip->width);
  // Without proportional spacing each letter takes the full width of the strip, whatever was
  // measured before.
  if (!shape_.proportional)
    for (Letter& letter : letters_) letter.left = 0, letter.width = strip->width;
  finish();
}

Font::Font(const std::string& image_file, std::string_view letters, const Shape& shape) : shape_(shape) {
  for (int frame = 0; !letters.empty(); ++frame) letters_.push_back({next_letter(letters), frame, 0, 0});
  try {
    strip_ = std::make_shared<const Pixels>(read_png(image_file));
  } catch (const std::runtime_error& error) {
    log_line(error.what());
    // With no letters the loop below does not run, which matters because strip_ is still null
    // here. Such a font draws nothing and gives each letter the width of a blank.
    letters_.clear();
  }
  if (strip_) height_ = strip_->height;
  // Whole pixels: a strip 100 wide with 8 letters gives 12 to each, and the last 4 columns go
  // unused.
  for (Letter& letter : letters_) letter.width = strip_->width / static_cast<int>(letters_.size());
  finish();
}

// The sort is stable, so of a letter listed twice find() returns the first. Each letter carries
// its frame along, so sorting does not part it from its picture. A blank that was not given
// becomes the rounded average width: 5, 6 and 6 give 6.
void Font::finish() {
  std::stable_sort(letters_.begin(), letters_.end(), [](const Letter& a, const Letter& b) { return a.code < b.code; });
  if (shape_.blank || letters_.empty()) return;
  for (const Letter& letter : letters_) shape_.blank += letter.width / static_cast<double>(letters_.size());
  shape_.blank = std::round(shape_.blank);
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

// ---- Letters of fonts that the build has not drawn -----------------------------------------------
//
// A language brings a strip of its own. Else they are the engine's, as large as the strip would allow.

void Font::measure_stand_ins(int strip_width) {
  int widest = 1;
  first_row_ = DrawnLetter::height;
  for (const Letter& letter : letters_) {
    const DrawnLetter& drawn = drawn_letter(letter.code);
    widest = std::max(widest, drawn.width);
    for (int row = 0; row < DrawnLetter::height; ++row)
      if (drawn.rows[row]) first_row_ = std::min(first_row_, row), last_row_ = std::max(last_row_, row);
  }
  const bool strip = height_ > 0;
  outline_ = strip && shape_.outline;
  const int rows = last_row_ - first_row_ + 1 + 2 * outline_;
  // The largest whole zoom that fits both ways. With 9 rows and letters up to 5 wide, a strip 20
  // high and 16 wide allows 2 and 3, so 2 is taken.
  zoom_ = strip ? std::max(std::min(static_cast<int>(height_) / rows, strip_width / widest), 1) : 1;
  if (!strip) height_ = rows;
  for (Letter& letter : letters_) letter.width = (drawn_letter(letter.code).width + 1 + outline_) * zoom_;
}

static Pixels picture_of(const DrawnLetter& letter, int first_row, int rows, int outline) {
  Pixels image(letter.width + 2 * outline, rows + 2 * outline);
  auto paint = [&](int dx, int dy, Colour colour) {
    for (int y = 0; y < rows; ++y)
      for (int x = 0; x < letter.width; ++x)
        if (letter.at(x, first_row + y)) image.at(x + dx, y + dy) = colour;
  };
  // Black copies at each offset around the middle make the outline, and the white letter must come
  // last to lie on top. With outline 0 the single black copy is covered completely.
  for (int dy = 0; dy <= 2 * outline; ++dy)
    for (int dx = 0; dx <= 2 * outline; ++dx) paint(dx, dy, black);
  paint(outline, outline, white);
  return image;
}

static Pixels cut(const Pixels& strip, int left, int width) {
  Pixels image(width, strip.height);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < width; ++x) image.at(x, y) = strip.at(left + x, y);
  return image;
}

const Art& Font::pictures() const {
  if (pictures_) return *pictures_;
  auto art = std::make_shared<Art>();
  art->pieces.resize(letters_.size());
  for (const Letter& letter : letters_) {
    const int width = static_cast<int>(letter.width);
    // Placed by frame, not by position in the table, which is sorted by code.
    Piece& piece = art->pieces[letter.frame];
    piece = keep(strip_ ? cut(*strip_, letter.frame * width, width)
                        : picture_of(drawn_letter(letter.code), first_row_, last_row_ - first_row_ + 1, outline_));
    piece.zoom = static_cast<std::int16_t>(zoom_);
    // Centres the letter in the line: 9 rows at zoom 2 in a height of 20 start at 1.
    piece.y = static_cast<std::int16_t>((height_ - piece.height * zoom_) / 2);
  }
  pictures_ = std::move(art);
  // Only now, since each letter was cut from it; later calls return at the top.
  strip_.reset();
  return *pictures_;
}

// ---- Text --------------------------------------------------------------------------------------

static const Font& font() {
  static const Font small(Sprite(),
                          "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789!\"#$%&'()*+,-./:;<=>?@[\\]^_`{|}~"
                          "ÁÉÍÓÚáéíóú▼яиБжидГзвбнль",
                          {.blank = 4});
  return pen.font ? *pen.font : small;
}

// Takes the line off the front together with its line break. The last line has none, hence the
// min.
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
// Counts line breaks, so an empty text is still one line high.
double text_height(std::string_view text) {
  return font().line_height() * (1 + static_cast<double>(std::count(text.begin(), text.end(), '\n')));
}

void text(double x, double y, std::string_view text, double scale) {
  if (!can_draw()) return;
  const Look look{.scale_x = scale, .scale_y = scale, .tint = pen.colour, .alpha = pen.alpha, .effect = pen.effect};
  const device::Paint paint = paint_of(look);
  const Art& pictures = font().pictures();
  auto share = [](Align align) { return static_cast<int>(align) / 2.0; };
  // Has to be worked out before the loop, which uses up the text.
  double line_y = y - share(pen.align_y) * text_height(text) * scale;
  while (!text.empty()) {
    std::string_view line = take_line(text);
    double letter_x = x - share(pen.align_x) * line_width(line) * scale;
    while (!line.empty()) {
      const char32_t code = next_letter(line);
      if (const Font::Letter* letter = font().find(code))
        for (const Piece& piece : pictures.frame(letter->frame))
          put(piece, matrix_of(letter_x, line_y, letter->left, 0, look), paint);
      // Also for letters that the font lacks, such as spaces, which leave a gap.
      letter_x += font().letter_width(code) * scale;
    }
    line_y += font().line_height() * scale;
  }
}

}  // namespace draw
