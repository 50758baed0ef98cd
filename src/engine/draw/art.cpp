#include "engine/draw/art.h"

#include <map>

#include "engine/files.h"

namespace draw {

// ---- The pictures of each sprite ---------------------------------------------------------------

namespace {
// The pictures of sprites: those that the build has drawn, if no frame is missing, or stand-ins
struct Arts {
  Art (*stand_in)(Sprite);
  std::vector<const Art*> known;  // by the sprite's number
  std::deque<Art> stand_ins;

  const Art& of(Sprite sprite) {
    const std::size_t number = sprite->number;
    const bool is_known = number < known.size() && known[number];
    return is_known ? *known[number] : find_or_stand_in(sprite);
  }
  const Art& find_or_stand_in(Sprite sprite) {
    known.resize(all_sprites().size() + 1);
    const Art* drawn = drawn_art(sprite->name);
    const bool is_complete = drawn && drawn->frames() >= sprite->frames;
    if (!is_complete && has_pictures()) {
      const char* fault = drawn ? ": some of its frames are not drawn" : ": there is no such picture";
      log_line(sprite->name + std::string(fault));
    }
    const Art& art = is_complete ? *drawn : stand_ins.emplace_back(stand_in(sprite));
    known[sprite->number] = &art;
    return art;
  }
};
Arts pictures{.stand_in = stand_in};
Arts palettes{.stand_in = stand_in_palette};  // of colours that replace each other, see `draw::palette`
Arts patterns{.stand_in = stand_in_pattern};  // that cover the cloth of a figure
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

static const Art& stand_in_tileset() {
  static const Art tiles = stand_in_tiles();  // made when it is first needed, as it takes a page of its own
  return tiles;
}

const Art& tiles_of(const std::string& tileset) {
  if (const auto known = tilesets.find(tileset); known != tilesets.end()) return *known->second;
  const Art* drawn = drawn_art("tiles " + tileset);
  const bool is_missing = !drawn && !tileset.empty();
  if (is_missing && has_pictures()) log_line("tiles " + tileset + ": there is no such picture");
  const Art& art = drawn ? *drawn : stand_in_tileset();
  tilesets[tileset] = &art;
  return art;
}

// ---- Pages of images made at run time ----------------------------------------------------------

namespace {
// Images of about the same height share a row of the page, and all of a page share its table of colours. A new page
// begins when the last one has no room for another row, or for another colour.
class RunTimePages {
 public:
  Piece add(const Pixels& image) {
    const int height = (image.height + 15) / 16 * 16;  // of its row: a multiple of 16
    const Indexed part = index_for_page(image, height);
    Row& row = row_for(image.width, height);
    device::write(*row.page, row.x, row.y, part);
    auto small = [](int value) { return static_cast<std::int16_t>(value); };
    const Piece piece{row.page, small(row.x), small(row.y), small(image.width), small(image.height)};
    row.x += image.width;
    return piece;
  }

 private:
  struct Row {
    device::Page* page = nullptr;
    int x = 0, y = 0;  // where its next image begins
  };

  // Gives the image the last page's table of colours. Begins a new page if that one is full.
  Indexed index_for_page(const Pixels& image, int height) {
    Indexed part = indexed(image, colours_);
    const bool table_has_room = part.colours.size() < most_colours;
    if (!table_has_room || !has_room(image.width, height)) {
      begin_page();
      part = indexed(image);
    }
    colours_ = part.colours;
    return part;
  }

  // The last row of this height, or nullptr if an image of this width does not fit into it
  Row* open_row(int width, int height) {
    const auto row = rows_.find(height);
    const bool fits = row != rows_.end() && row->second.x + width <= device::page_side;
    return fits ? &row->second : nullptr;
  }
  bool has_room(int width, int height) { return open_row(width, height) || next_row_ + height <= device::page_side; }

  Row& row_for(int width, int height) {
    if (Row* open = open_row(width, height)) return *open;
    Row& row = rows_[height];
    row = {&pages_.back(), 0, next_row_};
    next_row_ += height;
    return row;
  }
  void begin_page() {
    pages_.emplace_back();
    rows_.clear();
    next_row_ = 0;
  }

  std::deque<device::Page> pages_;
  std::map<int, Row> rows_;           // the last one of each height
  int next_row_ = device::page_side;  // where the free part of the last page begins
  std::vector<Colour> colours_;       // of the last page
};
}  // namespace

Piece put_in_page(const Pixels& image) {
  static RunTimePages pages;
  return pages.add(image);
}

}  // namespace draw
