// Pictures for sprites that nobody has drawn yet: a box with the sprite's name, its collision box and
// the number of the frame.

#include "engine/draw_art.h"
#include "engine/draw_letters.h"

namespace draw {
namespace {

constexpr int largest = 256;  // longer sides are drawn small and stretched

// The name is hashed (FNV-1a), so a sprite has the same colour in every run. Each channel lands
// between 110 and 240: a hash divisible by 360 gives hue 0 and the colour 240, 110, 110.
Colour colour_of(std::string_view name) {
  std::uint32_t hash = 2166136261u;
  for (unsigned char letter : name) hash = (hash ^ letter) * 16777619u;
  const double hue = hash % 360 / 60.0;
  auto channel = [&](double shift) {
    const double distance = std::abs(std::fmod(hue + shift, 6.0) - 3);
    return static_cast<std::uint8_t>(110 + 130 * std::clamp(distance - 1, 0.0, 1.0));
  };
  return {channel(0), channel(4), channel(2)};
}
Colour darker(Colour c) {
  return {static_cast<std::uint8_t>(c.r / 2), static_cast<std::uint8_t>(c.g / 2), static_cast<std::uint8_t>(c.b / 2), c.a};
}

// Both ends of the box belong to it, and what lies outside the image is cut off. Pixels are
// replaced, alpha included, not blended.
void fill(Image& image, Box box, Colour colour) {
  for (int y = std::max(box.top, 0); y <= std::min(box.bottom, image.height - 1); ++y)
    for (int x = std::max(box.left, 0); x <= std::min(box.right, image.width - 1); ++x) image.at(x, y) = colour;
}
void frame(Image& image, Box box, Colour colour) {
  fill(image, {box.left, box.top, box.right, box.top}, colour);
  fill(image, {box.left, box.bottom, box.right, box.bottom}, colour);
  fill(image, {box.left, box.top, box.left, box.bottom}, colour);
  fill(image, {box.right, box.top, box.right, box.bottom}, colour);
}

// Writes as much as there is room for, in lines that end where the box does.
void write(Image& image, Box box, std::string_view text, Colour colour) {
  int x = box.left, y = box.top;
  while (!text.empty()) {
    const DrawnLetter* letter = drawn_letter(next_letter(text));
    if (!letter) continue;
    // A letter that would cross the right edge starts a new line, 9 pixels down. One wider than
    // the whole box is still drawn there, hence the check against the image's size below.
    if (x + letter->width > box.right + 1) x = box.left, y += 9;
    if (y + 7 > box.bottom + 1) return;
    for (int row = 2; row < DrawnLetter::height; ++row)
      for (int column = 0; column < letter->width; ++column)
        if (letter->at(column, row) && x + column < image.width && y + row - 2 < image.height)
          image.at(x + column, y + row - 2) = colour;
    x += letter->width + 1;
  }
}

// Plates are made in order, so that index and number agree: asking for 3 first makes 0 to 3. The
// caller gets a copy, which it may move.
Piece number_plate(int number) {
  static std::deque<Piece> plates;
  while (static_cast<int>(plates.size()) <= number) {
    const std::string digits = std::to_string(plates.size());
    Image plate(static_cast<int>(digits.size()) * 6 + 1, 9, black);
    write(plate, {1, 1, plate.width, plate.height}, digits, white);
    plates.push_back(keep(plate));
  }
  return plates[number];
}

}  // namespace

Art stand_in(const SpriteInfo& sprite) {
  // The longer side divided by 256, rounded up: 256 gives 1, 257 gives 2. A sprite of 600 x 100
  // gets 3 and an image of 200 x 33.
  const int zoom = 1 + (std::max(sprite.width, sprite.height) - 1) / largest;
  Image image(std::max(sprite.width / zoom, 1), std::max(sprite.height / zoom, 1));
  const Colour colour = colour_of(sprite.name);
  const Box whole{0, 0, image.width - 1, image.height - 1};
  Colour faint = colour;
  faint.a = 90;
  fill(image, whole, faint);
  frame(image, whole, darker(colour));
  if (!sprite.box.empty()) {
    // Moved by the origin to count from the sprite's corner, then shrunk like the image.
    Box box = sprite.box.moved(sprite.origin_x, sprite.origin_y);
    box = {box.left / zoom, box.top / zoom, box.right / zoom, box.bottom / zoom};
    fill(image, box, colour);
    frame(image, box, darker(colour));
  }
  std::string_view name = sprite.name;
  if (name.starts_with("spr_")) name.remove_prefix(4);
  write(image, {2, 2, image.width - 3, image.height - 3}, name, black);

  Piece box = keep(image);
  box.zoom = static_cast<std::int16_t>(zoom);
  // Two pieces to a frame, matching the two that the loop pushes.
  Art art{{}, 2};
  for (int i = 0; i < std::max(sprite.frames, 1); ++i) {
    Piece number = number_plate(i);
    // Measured in the sprite's full size, not in the shrunken image.
    number.x = static_cast<std::int16_t>(std::max(sprite.width - number.width, 0));
    number.y = static_cast<std::int16_t>(std::max(sprite.height - number.height, 0));
    art.pieces.push_back(box);
    art.pieces.push_back(number);
  }
  return art;
}

}  // namespace draw
