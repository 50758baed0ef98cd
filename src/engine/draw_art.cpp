#include "engine/draw_art.h"

namespace draw {

// ---- The pictures of each sprite ---------------------------------------------------------------

namespace {
// What the build has drawn, if it has all frames; else a stand-in, made when it is first needed.
struct Arts {
  Art (*stand_in)(const SpriteInfo&);
  std::vector<const Art*> known;
  std::deque<Art> stand_ins;

  const Art& of(Sprite sprite) {
    const std::size_t number = sprite.number();
    return number < known.size() && known[number] ? *known[number] : find(sprite);
  }
  const Art& find(Sprite sprite) {
    // The table is empty at the start and after forget_arts, so it must grow before the number can
    // index it.
    known.resize(all_sprites().size());
    const Art* art = drawn_art(sprite->name);
    if (!art || art->frames() < sprite->frames) art = &stand_ins.emplace_back(stand_in(*sprite.operator->()));
    return *(known[sprite.number()] = art);
  }
};
Arts pictures{stand_in, {}, {}}, palettes{stand_in_palette, {}, {}}, patterns{stand_in_pattern, {}, {}};
std::unordered_map<std::string, const Art*> tilesets;
}  // namespace

void forget_arts() {
  for (Arts* arts : {&pictures, &palettes, &patterns}) arts->known.clear();
  tilesets.clear();
}
const Art& art_of(Sprite sprite) { return pictures.of(sprite); }
const Piece& palette_of(Sprite sprite) { return palettes.of(sprite).pieces[0]; }
const Piece& pattern_of(Sprite sprite, double frame) {
  return patterns.of(sprite).frame(frame_number(sprite, frame))[0];
}

const Art& tiles_of(const std::string& tileset) {
  const Art*& art = tilesets[tileset];
  static const Art undressed = stand_in_tiles();
  if (!art) art = drawn_art("tiles " + tileset);
  if (!art) art = &undressed;
  return *art;
}

// ---- Pages of images made at run time ----------------------------------------------------------

// Images stand in rows as high as their highest.
struct Shelves : device::Page {
  int x = 0, y = 0, row = 0;
  bool has_room(int width, int height) {
    // An image too wide for the rest of the row begins the next one: after images 10 and 14 pixels
    // high, y moves down by 14.
    if (x + width > device::page_side) x = 0, y += row, row = 0;
    row = std::max(row, height);
    return y + height <= device::page_side;
  }
};

Piece keep(const Pixels& image) {
  static std::deque<Shelves> pages(1);
  // has_room also sets the height of the row, so a new page must be asked too, though its answer
  // is not used.
  if (!pages.back().has_room(image.width, image.height)) pages.emplace_back().has_room(image.width, image.height);
  Shelves& page = pages.back();
  device::write(page, page.x, page.y, image);
  Piece piece{.page = &page};
  piece.left = static_cast<std::int16_t>(page.x);
  piece.top = static_cast<std::int16_t>(page.y);
  piece.width = static_cast<std::int16_t>(image.width);
  piece.height = static_cast<std::int16_t>(image.height);
  page.x += image.width;
  return piece;
}

}  // namespace draw
