#include "engine/draw/art.h"

#include "engine/files.h"

namespace draw {

// ---- The pictures of each sprite ---------------------------------------------------------------

namespace {
// Finds a sprite's pictures: those that the build has drawn, if no frame is missing, or a stand-in.
struct Arts {
  Art (*stand_in)(const SpriteInfo&);
  std::vector<const Art*> known;
  std::deque<Art> stand_ins;

  const Art& of(Sprite sprite) {
    const std::size_t number = sprite->number;
    return number < known.size() && known[number] ? *known[number] : find(sprite);
  }
  const Art& find(Sprite sprite) {
    known.resize(all_sprites().size() + 1);
    const Art* art = drawn_art(sprite->name);
    if (!art || art->frames() < sprite->frames) {
      if (has_pictures()) log_line(std::string(sprite->name) + ": there is no such picture");
      art = &stand_ins.emplace_back(stand_in(*sprite.operator->()));
    }
    known[sprite->number] = art;
    return *art;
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
  if (!art) art = drawn_art("tiles " + tileset);
  if (art) return *art;
  if (has_pictures() && !tileset.empty()) log_line("tiles " + tileset + ": there is no such picture");
  static const Art undressed = stand_in_tiles();  // made when it is first needed, as it takes a page of its own
  art = &undressed;
  return *art;
}

// ---- Pages of images made at run time ----------------------------------------------------------

// Images of about the same height share a row of the page. A new page begins when the last one has no room for another
// row, or no free colours.
Piece keep(const Pixels& image) {
  struct Row {
    device::Page* page = nullptr;
    int x = 0, y = 0;
  };
  static std::map<int, Row> rows;  // the last one of each height
  static std::deque<device::Page> pages;
  static int next_row = device::page_side;
  static std::vector<Colour> colours;  // of the last page

  const int height = (image.height + 15) / 16 * 16;  // rounded up to a multiple of 16
  auto needs_row = [&] { return !rows[height].page || rows[height].x + image.width > device::page_side; };
  Indexed part = indexed(image, colours);
  if (part.colours.size() == most_colours || (needs_row() && next_row + height > device::page_side)) {
    pages.emplace_back();
    rows.clear();
    next_row = 0;
    part = indexed(image);
  }
  colours = part.colours;
  Row& row = rows[height];
  if (needs_row()) {
    row = {&pages.back(), 0, next_row};
    next_row += height;
  }
  device::write(*row.page, row.x, row.y, part);
  auto small = [](int value) { return static_cast<std::int16_t>(value); };
  const Piece piece{row.page, small(row.x), small(row.y), small(image.width), small(image.height)};
  row.x += image.width;
  return piece;
}

}  // namespace draw
