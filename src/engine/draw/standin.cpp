// Stand-ins for pictures that are not drawn yet: a box with the sprite's name, its collision box, a cross at
// its origin and the number of the frame.

#include "engine/draw/art.h"
#include "engine/draw/letters.h"
#include "engine/room.h"

namespace draw {
namespace {

// The colours of all stand-ins, in the order of the palettes' rows, so that recolouring finds them. Rows
// 1 and 2 are the cloth on which a pattern lies.
constexpr Colour dark{44, 38, 60}, cloth{252, 242, 214}, cloth_shade{226, 204, 160};
constexpr Colour colours[] = {dark,           cloth,           cloth_shade,     {232, 108, 96},  {240, 152, 80},
                              {236, 196, 84}, {180, 212, 92},  {112, 200, 108}, {92, 204, 164},  {92, 192, 220},
                              {108, 152, 236}, {148, 128, 240}, {196, 124, 232}, {236, 124, 196}, {172, 148, 124},
                              {148, 164, 180}};
constexpr int first_fill = 3;

std::uint32_t hash_of(std::string_view name) {
  std::uint32_t hash = 2166136261u;  // FNV-1a
  for (unsigned char letter : name) hash = (hash ^ letter) * 16777619u;
  return hash ^ hash >> 15;
}
Colour colour_of(std::string_view name) {
  return colours[first_fill + hash_of(name) % (std::size(colours) - first_fill)];
}
Colour with_alpha(Colour colour, std::uint8_t alpha) {
  colour.a = alpha;
  return colour;
}

// ---- Painting ----

void fill(Pixels& image, Box box, Colour colour) {
  for (int y = std::max(box.top, 0); y <= std::min(box.bottom, image.height - 1); ++y)
    for (int x = std::max(box.left, 0); x <= std::min(box.right, image.width - 1); ++x) image.at(x, y) = colour;
}
void edge(Pixels& image, Box box, Colour colour) {
  fill(image, {box.left, box.top, box.right, box.top}, colour);
  fill(image, {box.left, box.bottom, box.right, box.bottom}, colour);
  fill(image, {box.left, box.top, box.left, box.bottom}, colour);
  fill(image, {box.right, box.top, box.right, box.bottom}, colour);
}

void disc(Pixels& image, double x, double y, double radius, Colour colour) {
  for (int row = 0; row < image.height; ++row)
    for (int column = 0; column < image.width; ++column)
      if (std::hypot(column + 0.5 - x, row + 0.5 - y) < radius) image.at(column, row) = colour;
}

// A person who looks to the right. The feet are three quarters down from (x, y) to the lower edge.
void figure(Pixels& image, int x, int y, Colour colour) {
  const int feet = y + (image.height - y) * 3 / 4, size = image.height / 16;
  for (int outline : {1, 0}) {
    auto part = [&](int left, int top, int right, int bottom, Colour inside) {
      fill(image, Box{x + left, feet - top, x + right - 1, feet - bottom}.grown(outline), outline ? dark : inside);
    };
    part(-size / 2 - 3, size * 2, -size / 2 + 3, 0, colour);  // legs
    part(size / 2 - 3, size * 2, size / 2 + 3, 0, colour);
    part(-size, size * 4, size, size * 3 / 2, cloth);  // body
    disc(image, x, feet - size * 5, size * 1.3 + outline, outline ? dark : colour);  // head
  }
  fill(image, {x + size / 2, feet - size * 5 - 3, x + size / 2 + 2, feet - size * 5 + 1}, dark);  // eye
}

constexpr int first_row = 2, line_height = 9;  // of the letters: labels have no accents

void write(Pixels& image, int x, int y, std::string_view text) {
  while (!text.empty()) {
    const DrawnLetter& letter = drawn_letter(next_letter(text));
    for (int row = first_row; row < DrawnLetter::height; ++row)
      for (int column = 0; column < letter.width; ++column)
        if (letter.at(column, row) && x + column < image.width && y + row - first_row < image.height)
          image.at(x + column, y + row - first_row) = dark;
    x += letter.width + 1;
  }
}
int written_width(std::string_view text) {
  int width = 0;
  while (!text.empty()) width += drawn_letter(next_letter(text)).width + 1;
  return width;
}

// A text in lines on strips of cloth. Whatever does not fit is left out.
Pixels label(std::string_view text, int width, int height) {
  std::vector<std::string_view> lines;
  int widest = 0;
  while (!text.empty() && (static_cast<int>(lines.size()) + 1) * line_height <= height) {
    std::size_t letters = text.size();
    while (letters > 1 && written_width(text.substr(0, letters)) >= width) --letters;
    lines.push_back(text.substr(0, letters));
    widest = std::max(widest, written_width(lines.back()) + 1);
    text.remove_prefix(letters);
  }
  Pixels image(std::min(widest, width), static_cast<int>(lines.size()) * line_height);
  for (int i = 0; i < static_cast<int>(lines.size()); ++i) {
    const int top = i * line_height;
    fill(image, {0, top, written_width(lines[i]), top + line_height - 1}, cloth);
    write(image, 1, top + 1, lines[i]);
  }
  return image;
}

Piece number_plate(int number) {
  static std::deque<Piece> plates;
  while (static_cast<int>(plates.size()) <= number) {
    const std::string digits = std::to_string(plates.size());
    Pixels plate(written_width(digits) + 1, line_height, cloth_shade);
    write(plate, 1, 1, digits);
    plates.push_back(keep(plate));
  }
  return plates[number];
}

}  // namespace

// ---- Sprites -----------------------------------------------------------------------------------

static Pixels box_image(const SpriteInfo& sprite, int zoom, Colour colour) {
  Pixels image(std::max(sprite.width / zoom, 1), std::max(sprite.height / zoom, 1), with_alpha(colour, 80));
  edge(image, {0, 0, image.width - 1, image.height - 1}, with_alpha(dark, 160));
  const int x = sprite.origin_x / zoom, y = sprite.origin_y / zoom;
  const bool origin_is_low = y > image.height / 2 && y < image.height - 8;
  if (!sprite.box.empty()) {
    const Box& box = sprite.box;
    const Box solid{x + box.left / zoom, y + box.top / zoom, x + box.right / zoom, y + box.bottom / zoom};
    fill(image, solid, colour);
    edge(image, solid, dark);
  } else if (image.height >= 96 && origin_is_low) {
    figure(image, x, y, colour);
  }
  fill(image, {x - 3, y, x + 3, y}, dark);
  fill(image, {x, y - 3, x, y + 3}, dark);
  return image;
}

// The box of a sprite, shared by all sprites of the same measures and colour.
static Piece box_of(const SpriteInfo& sprite, int zoom) {
  static std::map<std::array<int, 9>, Piece> boxes;
  const Colour colour = colour_of(sprite.name);
  const Box& box = sprite.box;
  Piece& piece = boxes[{sprite.width, sprite.height, sprite.origin_x, sprite.origin_y, box.left, box.top, box.right,
                        box.bottom, colour.r << 16 | colour.g << 8 | colour.b}];
  if (!piece.page) piece = keep(box_image(sprite, zoom, colour));
  return piece;
}

Art stand_in(const SpriteInfo& sprite) {
  constexpr int largest = 256, small = 64;  // pixels: sprites above `largest` are stored small and stretched
  const int zoom = 1 + (std::max(sprite.width, sprite.height) - 1) / largest;
  std::string_view text = sprite.name;
  if (text.starts_with("spr_")) text.remove_prefix(4);
  const Pixels name = label(text, sprite.width / zoom, sprite.height / zoom);

  std::vector<Piece> pieces;
  if (std::max(sprite.width, sprite.height) <= small) {
    Pixels image = box_image(sprite, zoom, colour_of(sprite.name));
    for (int y = 0; y < name.height; ++y) std::copy_n(&name.rows[y * name.width], name.width, &image.at(0, y));
    pieces = {keep(image)};
  } else {
    pieces = {box_of(sprite, zoom), keep(name)};
  }
  for (Piece& piece : pieces) piece.zoom = static_cast<std::int16_t>(zoom);
  if (sprite.frames <= 1) return {pieces, static_cast<int>(pieces.size())};

  Art art{{}, static_cast<int>(pieces.size()) + 1};
  for (int i = 0; i < sprite.frames; ++i) {
    Piece number = number_plate(i);
    number.x = static_cast<std::int16_t>(std::max(sprite.width - number.width, 0));
    number.y = static_cast<std::int16_t>(std::max(sprite.height - number.height, 0));
    art.pieces.insert(art.pieces.end(), pieces.begin(), pieces.end());
    art.pieces.push_back(number);
  }
  return art;
}

// ---- Palettes and patterns ---------------------------------------------------------------------

// Columns 0 and 1 hold the plain colours, each further column has them in another order.
Art stand_in_palette(const SpriteInfo& sprite) {
  Pixels image(sprite.width, sprite.height);
  for (int row = 0; row < std::min<int>(image.height, std::size(colours)); ++row)
    for (int column = 0; column < image.width; ++column) {
      const int fills = std::size(colours) - first_fill, on = std::max(column - 1, 0);
      image.at(column, row) = row == 0 || on == 0 ? colours[row] : colours[first_fill + (row + on * 5) % fills];
    }
  return {{keep(image)}, 1};
}

Art stand_in_pattern(const SpriteInfo& sprite) {
  Pixels image(sprite.width, sprite.height, colour_of(sprite.name));
  const std::uint32_t hash = hash_of(sprite.name);
  const int slant = static_cast<int>(hash >> 8 & 3) - 1, width = 4 << (hash >> 12 & 1);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if ((x + y * slant) & width) image.at(x, y) = cloth;
  return {std::vector<Piece>(std::max(sprite.frames, 1), keep(image)), 1};
}

// ---- Tiles -------------------------------------------------------------------------------------

namespace {
constexpr Colour earth{104, 88, 104}, joint{92, 76, 94}, grass{132, 200, 120}, plank{228, 168, 92};
constexpr int last = cell - 1, rim = 5;  // pixels

// What lies open to the air. The column of a plain ground tile adds up its open sides, the row its open corners.
enum OpenSide { top = 1, right = 2, bottom = 4, left = 8 };
enum OpenCorner { top_right = 1, bottom_right = 2, bottom_left = 4, top_left = 8 };

Colour ground(int x, int y) { return y % 16 == 15 || (x + y / 16 * 8) % 16 == 15 ? joint : earth; }

Colour ground(int x, int y, int open_sides, int open_corners) {
  if (open_sides & top && y < rim) return y == rim - 1 ? dark : grass;
  const bool at_top = y < 2, at_right = last - x < 2, at_bottom = last - y < 2, at_left = x < 2;
  const bool side = (open_sides & right && at_right) || (open_sides & bottom && at_bottom) ||
                    (open_sides & left && at_left);
  const bool corner = (open_corners & top_right && at_top && at_right) ||
                      (open_corners & bottom_right && at_bottom && at_right) ||
                      (open_corners & bottom_left && at_bottom && at_left) ||
                      (open_corners & top_left && at_top && at_left);
  return side || corner ? dark : ground(x, y);
}

// One cell of a slope, which is a line from the lower left to the upper right of all its cells.
struct SlopePart {
  int columns, rows, column, row;
};
constexpr SlopePart slopes[] = {{1, 1, 0, 0}, {2, 1, 0, 0}, {2, 1, 1, 0}, {3, 1, 0, 0}, {3, 1, 1, 0}, {3, 1, 2, 0},
                                {4, 1, 0, 0}, {4, 1, 1, 0}, {4, 1, 2, 0}, {4, 1, 3, 0}, {1, 2, 0, 0}, {1, 2, 0, 1}};

Colour slope(int x, int y, const SlopePart& part) {
  const double along = (part.column * cell + x + 0.5) / (part.columns * cell);
  const double depth = part.row * cell + y + 0.5 - (1 - along) * part.rows * cell;
  if (depth < 0) return {0, 0, 0, 0};
  return depth < rim - 1 ? grass : depth < rim ? dark : ground(x, y);
}

// A thin plank, through which the player can jump from below.
Colour platform(int x, int y, bool left_end, bool right_end) {
  const bool end = (left_end && x == 0) || (right_end && x == last);
  if (y < 8) return y == 0 || y == 7 || end || x % 16 == 15 ? dark : plank;
  const bool post = (left_end && x >= 3 && x < 7) || (right_end && x > last - 7 && x <= last - 3);
  return post && y < 14 ? dark : Colour{0, 0, 0, 0};
}
}  // namespace

// A pixel of the tile in this column and row of a level's tileset.
static Colour tile_pixel(int column, int row, int x, int y) {
  constexpr int shapes_row = 16, slope_rims_row = 17, odd_rims_row = 18, open_slopes_row = 23;
  if (row < shapes_row) return ground(x, y, column, row);
  if (row <= slope_rims_row || row >= open_slopes_row) {
    if (column < static_cast<int>(std::size(slopes))) return slope(x, y, slopes[column]);
    enum { alone, left_end, middle, right_end };
    const int part = column - static_cast<int>(std::size(slopes));
    return platform(x, y, part == alone || part == left_end, part == alone || part == right_end);
  }
  const int open_side = row == odd_rims_row ? 1 << column / 4 : 0;  // four tiles for each side
  return ground(x, y, open_side, 0);
}

Art stand_in_tiles() {
  constexpr int columns = 16, rows = 26;
  Pixels image(columns * cell, rows * cell);
  for (int row = 0; row < image.height; ++row)
    for (int column = 0; column < image.width; ++column)
      image.at(column, row) = tile_pixel(column / cell, row / cell, column % cell, row % cell);
  const Piece whole = keep(image);
  Art art;
  for (int tile = 0; tile < columns * rows; ++tile) {
    Piece piece = whole;
    piece.left = static_cast<std::int16_t>(whole.left + tile % columns * cell);
    piece.top = static_cast<std::int16_t>(whole.top + tile / columns * cell);
    piece.width = piece.height = cell;
    art.pieces.push_back(piece);
  }
  return art;
}

}  // namespace draw
