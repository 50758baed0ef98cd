#include "engine/draw_art.h"

namespace draw {

// ---- Pages of images made at run time ----------------------------------------------------------

namespace {
constexpr int shelf_side = 1024;

// Images stand on shelves: rows as high as the highest that came when the row was begun.
struct Shelf {
  device::Texture texture{shelf_side, shelf_side};
  int x = 0, y = 0, row = 0;
  Shelf() { texture.premultiplied = false; }

  bool make_room(int width, int height) {
    if (x + width > shelf_side) x = 0, y += row, row = 0;
    row = std::max(row, height);
    return y + height <= shelf_side;
  }
};
std::deque<Shelf> shelves;
}  // namespace

Piece keep(const Image& image) {
  if (shelves.empty() || !shelves.back().make_room(image.width, image.height)) {
    shelves.emplace_back().make_room(image.width, image.height);
  }
  Shelf& shelf = shelves.back();
  device::write(shelf.texture, shelf.x, shelf.y, image.width, image.height, image.rows.data());
  Piece piece{.texture = &shelf.texture};
  piece.left = static_cast<std::int16_t>(shelf.x);
  piece.top = static_cast<std::int16_t>(shelf.y);
  piece.width = static_cast<std::int16_t>(image.width);
  piece.height = static_cast<std::int16_t>(image.height);
  shelf.x += image.width;
  return piece;
}

// ---- The pictures of each sprite ---------------------------------------------------------------

const Art& art_of(Sprite sprite) {
  static std::deque<Art> arts;
  if (arts.size() < all_sprites().size()) arts.resize(all_sprites().size());
  Art& art = arts[sprite.number()];
  if (art.pieces.empty()) art = stand_in(*sprite.operator->());
  return art;
}

// ---- Texture groups ----------------------------------------------------------------------------

std::vector<int> pages_of(std::string_view) { return {}; }
bool page_loaded(int) { return true; }
void load_page(int) {}
void release_page(int) {}

}  // namespace draw
