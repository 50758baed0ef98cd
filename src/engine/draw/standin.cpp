// Stand-ins for pictures that are not drawn yet: a box with the sprite's name, its collision box, a cross at
// its origin and the number of the frame.

#include <compare>
#include <map>

#include "engine/draw/art.h"
#include "engine/room.h"

namespace draw {
namespace {

// The colours of all stand-ins, in the order of the palettes' rows, so that recolouring finds them. Rows
// 1 and 2 are the cloth on which a pattern lies.
constexpr Colour colours[] = {
    ink, cloth, cloth_shade,
    {232, 108, 96}, {240, 152, 80}, {236, 196, 84}, {180, 212, 92}, {112, 200, 108}, {92, 204, 164}, {92, 192, 220},
    {108, 152, 236}, {148, 128, 240}, {196, 124, 232}, {236, 124, 196}, {172, 148, 124}, {148, 164, 180},
};
constexpr int first_fill = 3;  // the colours from here on fill the boxes of sprites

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

// ---- Painting ----------------------------------------------------------------------------------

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
  const int feet = y + (image.height - y) * 3 / 4;
  const int size = image.height / 16;  // half as wide as the body: all else is measured by it
  const int head = feet - size * 5, shoulders = feet - size * 4, hips = feet - size * 2;
  const int end_of_body = feet - size * 3 / 2;  // it covers the hips
  const double head_radius = size * 1.3;
  constexpr int leg = 6;  // pixels wide
  const int left_leg = x - size / 2 - leg / 2, right_leg = x + size / 2 - leg / 2;
  const struct {
    Box box;
    Colour colour;
  } parts[] = {
      {{left_leg, hips, left_leg + leg - 1, feet}, colour},
      {{right_leg, hips, right_leg + leg - 1, feet}, colour},
      {{x - size, shoulders, x + size - 1, end_of_body}, cloth},
  };
  for (int outline : {1, 0}) {  // all outlines first, so that none lies on another part
    for (const auto& part : parts) fill(image, part.box.grown(outline), outline ? ink : part.colour);
    disc(image, x, head, head_radius + outline, outline ? ink : colour);
  }
  const int eye = x + size / 2;
  fill(image, {eye, head - 3, eye + 2, head + 1}, ink);
}

}  // namespace

// ---- Sprites -----------------------------------------------------------------------------------

static Pixels box_image(Sprite sprite, int zoom, Colour colour) {
  Pixels image(std::max(sprite->width / zoom, 1), std::max(sprite->height / zoom, 1), with_alpha(colour, 80));
  edge(image, {0, 0, image.width - 1, image.height - 1}, with_alpha(ink, 160));
  const int x = sprite->origin_x / zoom, y = sprite->origin_y / zoom;
  // A large sprite without a collision box is taken for a person if its origin lies low, as near somebody's feet.
  const bool is_low = y > image.height / 2 && y < image.height - 8;
  const bool is_person = image.height >= 96 && is_low;
  if (!sprite->box.empty()) {
    const Box& box = sprite->box;
    const Box solid{x + box.left / zoom, y + box.top / zoom, x + box.right / zoom, y + box.bottom / zoom};
    fill(image, solid, colour);
    edge(image, solid, ink);
  } else if (is_person) {
    figure(image, x, y, colour);
  }
  fill(image, {x - 3, y, x + 3, y}, ink);
  fill(image, {x, y - 3, x, y + 3}, ink);
  return image;
}

// All on which the picture of a box depends
struct BoxLook {
  int width, height, origin_x, origin_y;
  int left, top, right, bottom;  // of the collision box
  int red, green, blue;
  auto operator<=>(const BoxLook&) const = default;
};

// The box of a sprite, shared by all sprites whose boxes look the same
static Piece box_of(Sprite sprite, int zoom) {
  const Colour colour = colour_of(sprite->name);
  const Box& box = sprite->box;
  const BoxLook look{sprite->width, sprite->height, sprite->origin_x, sprite->origin_y, box.left, box.top,
                     box.right,     box.bottom,     colour.r,         colour.g,         colour.b};
  static std::map<BoxLook, Piece> boxes;
  Piece& piece = boxes[look];
  if (!piece.page) piece = put_in_page(box_image(sprite, zoom, colour));
  return piece;
}

// The box and the name, which all frames of a sprite share. In a small one they are a single image.
static std::vector<Piece> box_with_name(Sprite sprite, int zoom) {
  std::string_view text = sprite->name;
  if (text.starts_with("spr_")) text.remove_prefix(4);
  const Pixels name = label(text, sprite->width / zoom, sprite->height / zoom);
  constexpr int small = 64;  // pixels
  if (std::max(sprite->width, sprite->height) > small) return {box_of(sprite, zoom), put_in_page(name)};
  Pixels image = box_image(sprite, zoom, colour_of(sprite->name));
  for (int y = 0; y < name.height; ++y) std::copy_n(&name.rows[y * name.width], name.width, &image.at(0, y));
  return {put_in_page(image)};
}

Art stand_in(Sprite sprite) {
  constexpr int largest = 256;  // pixels: larger sprites are stored small and stretched
  const int zoom = 1 + (std::max(sprite->width, sprite->height) - 1) / largest;
  std::vector<Piece> pieces = box_with_name(sprite, zoom);
  for (Piece& piece : pieces) piece.zoom = static_cast<std::int16_t>(zoom);
  const int shared_pieces = static_cast<int>(pieces.size());
  if (sprite->frames <= 1) return {.pieces = pieces, .pieces_a_frame = shared_pieces};

  Art art{.pieces_a_frame = shared_pieces + 1};  // and the number of the frame
  for (int i = 0; i < sprite->frames; ++i) {
    Piece number = number_plate(i);
    number.x = static_cast<std::int16_t>(std::max(sprite->width - number.width, 0));
    number.y = static_cast<std::int16_t>(std::max(sprite->height - number.height, 0));
    art.pieces.insert(art.pieces.end(), pieces.begin(), pieces.end());
    art.pieces.push_back(number);
  }
  return art;
}

// ---- Palettes and patterns ---------------------------------------------------------------------

// Columns 0 and 1 hold the plain colours. In the others, every colour but the ink becomes one of the thirteen fills.
// From column to column, the fills move on by five rows, so that neighbours look different.
static Colour palette_colour(int column, int row) {
  const bool is_plain = column <= 1 || row == 0;
  if (is_plain) return colours[row];
  const int fills = std::size(colours) - first_fill, moved = (column - 1) * 5;
  return colours[first_fill + (row + moved) % fills];
}

Art stand_in_palette(Sprite sprite) {
  Pixels image(sprite->width, sprite->height);
  for (int row = 0; row < std::min<int>(image.height, std::size(colours)); ++row)
    for (int column = 0; column < image.width; ++column) image.at(column, row) = palette_colour(column, row);
  return {.pieces = {put_in_page(image)}};
}

// Stripes, whose slant and width depend on the name
Art stand_in_pattern(Sprite sprite) {
  Pixels image(sprite->width, sprite->height, colour_of(sprite->name));
  const std::uint32_t hash = hash_of(sprite->name);
  const int slant = static_cast<int>(hash >> 8 & 3) - 1, width = 4 << (hash >> 12 & 1);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if ((x + y * slant) & width) image.at(x, y) = cloth;
  return {.pieces = std::vector<Piece>(std::max(sprite->frames, 1), put_in_page(image))};
}

}  // namespace draw
