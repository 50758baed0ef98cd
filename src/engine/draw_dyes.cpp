// Palettes and patterns. All of them lie in one texture, so that recoloured sprites go to the graphics
// card together with all others.

#include "engine/draw_art.h"

namespace draw {
namespace {

struct Spot {
  std::uint16_t x = 0, y = 0;
  bool there = false;
};

// They stand in rows as high as their highest. There is room for 256 patterns of 32 x 32.
Spot next_spot(int width, int height) {
  static int x = 0, y = 0, row = 0;
  if (x + width > device::dyes_side) x = 0, y += row, row = 0;
  if (y + height > device::dyes_side) throw std::length_error("there are too many palettes and patterns");
  row = std::max(row, height);
  const Spot spot{static_cast<std::uint16_t>(x), static_cast<std::uint16_t>(y), true};
  x += width;
  return spot;
}

Spot spot_of(Sprite sprite, int frame, Pixels (*stand_in)(const SpriteInfo&)) {
  static std::vector<std::vector<Spot>> spots(all_sprites().size());  // of each sprite's frames
  std::vector<Spot>& frames = spots[sprite.number()];
  if (frames.empty()) frames.resize(std::max(sprite->frames, 1));
  Spot& spot = frames[frame];
  if (spot.there) return spot;

  spot = next_spot(sprite->width, sprite->height);
  if (const Art* art = drawn_art(sprite->name); art && frame < art->frames()) {
    const Piece& piece = art->frame(frame)[0];
    device::copy(*piece.texture, piece.left, piece.top, piece.width, piece.height, device::dyes(), spot.x + piece.x,
                 spot.y + piece.y);
  } else {
    const Pixels image = stand_in(*sprite.operator->());
    device::write(device::dyes(), spot.x, spot.y, image.width, image.height, image.rows.data());
  }
  return spot;
}

bool is_small(Sprite sprite) { return sprite && sprite->width < 256 && sprite->height < 256; }

}  // namespace

Dyes dyes_of(const Effect& effect) {
  Dyes dyes;
  if (!is_small(effect.palette)) return dyes;
  const Spot palette = spot_of(effect.palette, 0, stand_in_palette);
  const bool known = effect.column >= 0 && effect.column < effect.palette->width;
  dyes.rows = static_cast<std::uint8_t>(effect.palette->height);
  dyes.palette_x = palette.x;
  dyes.palette_y = palette.y;
  dyes.column_x = static_cast<std::uint16_t>(palette.x + (known ? effect.column : 0));

  if (!is_small(effect.pattern)) return dyes;
  const Spot pattern = spot_of(effect.pattern, frame_number(effect.pattern, effect.pattern_frame), stand_in_pattern);
  dyes.pattern_x = pattern.x;
  dyes.pattern_y = pattern.y;
  dyes.pattern_width = static_cast<std::uint8_t>(effect.pattern->width);
  dyes.pattern_height = static_cast<std::uint8_t>(effect.pattern->height);
  return dyes;
}

}  // namespace draw
