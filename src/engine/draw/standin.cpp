// Stand-ins for pictures that are not drawn yet: a box with the sprite's name, its collision box, a cross at its origin
// and the number of the frame. Palettes and patterns have stand-ins in the same colours.

#include "engine/draw/standin.h"

#include "engine/draw/labels.h"

namespace draw {
namespace {

// The colours of all stand-ins, in the order of the palettes' rows, so that recolouring finds them. Rows
// 1 and 2 are the cloth on which a pattern lies.
constexpr Colour colours[] = {
    ink, cloth, cloth_shade,
    {232, 108, 96}, {240, 152, 80}, {236, 196, 84}, {180, 212, 92}, {112, 200, 108}, {92, 204, 164}, {92, 192, 220},
    {108, 152, 236}, {148, 128, 240}, {196, 124, 232}, {236, 124, 196}, {172, 148, 124}, {148, 164, 180},
};
constexpr std::span fills = std::span(colours).subspan(3);  // those that fill the boxes of sprites

std::uint32_t hash_of(std::string_view name) {
  std::uint32_t hash = 2166136261u;  // FNV-1a
  for (unsigned char letter : name) hash = (hash ^ letter) * 16777619u;
  return hash ^ hash >> 15;
}
Colour colour_of(std::string_view name) { return fills[hash_of(name) % fills.size()]; }

// ---- Painting ----------------------------------------------------------------------------------

void framed_box(Pixels& image, const Box& box, Colour inside, Colour frame) {
  fill(image, box, frame);
  fill(image, box.grown(-1), inside);
}

void disc(Pixels& image, double x, double y, double radius, Colour colour) {
  for (int row = 0; row < image.height; ++row)
    for (int column = 0; column < image.width; ++column)
      if (std::hypot(column + 0.5 - x, row + 0.5 - y) < radius) image.at(column, row) = colour;
}

// A person who looks to the right, larger by `outline` pixels on all sides.
void person(Pixels& image, int x, int feet, int outline, Colour skin, Colour shirt) {
  const int size = image.height / 16;  // half as wide as the body: all else is measured by it
  const int head = feet - size * 5, shoulders = feet - size * 4, hips = feet - size * 2;
  const int end_of_shirt = feet - size * 3 / 2;  // it covers the hips
  constexpr int half_a_leg = 3;                  // pixels across
  for (int leg : {x - size / 2, x + size / 2})
    fill(image, Box{leg - half_a_leg, hips, leg + half_a_leg - 1, feet}.grown(outline), skin);
  fill(image, Box{x - size, shoulders, x + size - 1, end_of_shirt}.grown(outline), shirt);
  disc(image, x, head, size * 1.3 + outline, skin);
  const int eye = x + size / 2;
  fill(image, {eye, head - 3, eye + 2, head + 1}, ink);
}

// ---- Boxes of sprites --------------------------------------------------------------------------

// All on which the picture of a sprite's box depends, in pixels of that picture, which is smaller than a large sprite.
struct BoxLook {
  int width, height, origin_x, origin_y;
  Box solid;  // the collision box
  Colour colour;
  bool operator==(const BoxLook&) const = default;
};

BoxLook box_look(Sprite sprite, int zoom) {
  const int x = sprite->origin_x / zoom, y = sprite->origin_y / zoom;
  const Box& box = sprite->box;
  const Box solid{x + box.left / zoom, y + box.top / zoom, x + box.right / zoom, y + box.bottom / zoom};
  return {.width = std::max(sprite->width / zoom, 1), .height = std::max(sprite->height / zoom, 1),
          .origin_x = x, .origin_y = y, .solid = box.empty() ? Box() : solid, .colour = colour_of(sprite->name)};
}

Pixels box_image(const BoxLook& look) {
  const int x = look.origin_x, y = look.origin_y;
  const Colour faint{look.colour.r, look.colour.g, look.colour.b, 80}, faint_ink{ink.r, ink.g, ink.b, 160};
  Pixels image(look.width, look.height);
  framed_box(image, {0, 0, image.width - 1, image.height - 1}, faint, faint_ink);
  // A large sprite without a collision box is taken for a person if its origin lies low, as near somebody's feet.
  const bool is_low = y > image.height / 2 && y < image.height - 8;
  const bool is_person = image.height >= 96 && is_low;
  if (!look.solid.empty()) {
    framed_box(image, look.solid, look.colour, ink);
  } else if (is_person) {
    const int feet = y + (image.height - y) * 3 / 4;
    person(image, x, feet, 1, ink, ink);  // the whole outline first, so that none of it lies on another part
    person(image, x, feet, 0, look.colour, cloth);
  }
  fill(image, {x - 3, y, x + 3, y}, ink);
  fill(image, {x, y - 3, x, y + 3}, ink);
  return image;
}

// Puts the box in a page, unless an equal one is there already.
Piece shared_box(const BoxLook& look) {
  static std::vector<std::pair<BoxLook, Piece>> boxes;
  for (const auto& [known, piece] : boxes)
    if (known == look) return piece;
  return boxes.emplace_back(look, put_in_page(box_image(look))).second;
}

// The box and the name, which all frames of a sprite share. In a small one they are a single image.
std::vector<Piece> box_with_name(Sprite sprite, int zoom) {
  std::string_view text = sprite->name;
  if (text.starts_with("spr_")) text.remove_prefix(4);
  const Pixels name = label(text, sprite->width / zoom, sprite->height / zoom);
  const BoxLook look = box_look(sprite, zoom);
  constexpr int small = 64;  // pixels
  if (std::max(sprite->width, sprite->height) > small) return {shared_box(look), put_in_page(name)};
  Pixels image = box_image(look);
  for (int y = 0; y < name.height; ++y) std::copy_n(&name.rows[y * name.width], name.width, &image.at(0, y));
  return {put_in_page(image)};
}

}  // namespace

Art stand_in(Sprite sprite) {
  constexpr int largest = 256;  // pixels: larger sprites are stored small and stretched
  const int zoom = 1 + (std::max(sprite->width, sprite->height) - 1) / largest;
  std::vector<Piece> pieces = box_with_name(sprite, zoom);
  for (Piece& piece : pieces) piece.zoom = zoom;
  const int shared_pieces = static_cast<int>(pieces.size());
  if (sprite->frames <= 1) return {.pieces = pieces, .pieces_a_frame = shared_pieces};

  Art art{.pieces_a_frame = shared_pieces + 1};  // and the number of the frame
  for (int i = 0; i < sprite->frames; ++i) {
    Piece number = number_plate(i);
    number.x = std::max(sprite->width - number.width, 0);
    number.y = std::max(sprite->height - number.height, 0);
    art.pieces.insert(art.pieces.end(), pieces.begin(), pieces.end());
    art.pieces.push_back(number);
  }
  return art;
}

// ---- Palettes and patterns ---------------------------------------------------------------------

// Columns 0 and 1 hold the plain colours. In the others, every colour but the ink becomes one of the fills. From column
// to column, these move on by five rows, so that neighbours look different.
static Colour palette_colour(int column, int row) {
  const bool is_plain = column <= 1 || row == 0;
  return is_plain ? colours[row] : fills[(row + (column - 1) * 5) % fills.size()];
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
  const int slant = static_cast<int>(hash / 256 % 4) - 1;  // pixels from row to row
  const int width = hash / 4096 % 2 ? 8 : 4;               // a power of 2, as its bit tells stripes from gaps
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if ((x + y * slant) & width) image.at(x, y) = cloth;
  return {.pieces = std::vector<Piece>(std::max(sprite->frames, 1), put_in_page(image))};
}

// ---- Tiles -------------------------------------------------------------------------------------

// The same bricks for every number. Each row is shifted by half a brick.
Art stand_in_tiles() {
  constexpr Colour brick{104, 88, 104}, joint{92, 76, 94};
  constexpr int pitch = 16, numbers = 1024;  // pixels from brick to brick, and more numbers than a tileset has
  Pixels image(cell, cell, joint);
  for (int top = 0; top < cell; top += pitch)
    for (int left = -top / 2; left < cell; left += pitch)
      fill(image, {left, top, left + pitch - 2, top + pitch - 2}, brick);
  return {.pieces = std::vector<Piece>(numbers, put_in_page(image))};
}

}  // namespace draw
