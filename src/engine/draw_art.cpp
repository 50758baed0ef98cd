#include "engine/draw_art.h"

#include <charconv>

#include "engine/files.h"

namespace draw {

// ---- What the build has drawn ------------------------------------------------------------------
//
// pictures/index.txt, a line each:
//   page entrance_0.png 2048 2048 entrancegroup
//   sprite spr_player_idle                          then its frames, in order:
//   0 128 64 40 62 60 84                            page, rectangle in it, its place in the whole frame

namespace {

struct BuiltPage : device::Page {
  std::string file, group;
  int width, height;

  BuiltPage(std::string file, int width, int height, std::string group)
      : file(std::move(file)), group(std::move(group)), width(width), height(height) {
    fill = [this](Page&) { read(); };
  }
  void read() {
    Pixels image;
    try {
      image = read_png(files::data("pictures/" + file).string());
    } catch (const std::runtime_error& error) {
      log_line(error.what());
    }
    // A damaged page shows in one loud colour, and the game goes on
    if (image.width != width || image.height != height) image = Pixels(width, height, {255, 0, 255});
    device::write(*this, 0, 0, image);
  }
};

struct Index {
  std::deque<BuiltPage> pages;
  std::unordered_map<std::string, Art> arts;

  Index() {
    const files::Text text = files::read(files::data("pictures/index.txt"));
    if (text.found == files::Found::missing) return;
    std::string_view rest = text.text;
    for (int number = 1; !rest.empty(); ++number) {
      const std::string_view line = rest.substr(0, rest.find('\n'));
      rest.remove_prefix(std::min(line.size() + 1, rest.size()));
      if (!read_line(line)) {
        log_line("pictures/index.txt:" + std::to_string(number) + ": cannot be understood: " + std::string(line));
        art = nullptr;
      }
    }
  }

 private:
  Art* art = nullptr;

  static std::string_view word(std::string_view& line) {
    const std::string_view word = line.substr(0, line.find(' '));
    line.remove_prefix(std::min(word.size() + 1, line.size()));
    return word;
  }
  static bool number(std::string_view& line, int most, int& value) {
    const std::string_view digits = word(line);
    auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    return fault == std::errc{} && end == digits.data() + digits.size() && value >= -most && value <= most;
  }

  bool read_line(std::string_view line) {
    if (line.starts_with("sprite ")) {
      art = &arts[std::string(line.substr(7))];
      return true;
    }
    if (line.starts_with("page ")) {
      word(line);
      const std::string file(word(line));
      int width, height;
      if (!number(line, device::page_side, width) || !number(line, device::page_side, height) || width < 1 || height < 1) return false;
      pages.emplace_back(file, width, height, std::string(line));
      return true;
    }
    int values[7];
    for (int& value : values)
      if (!number(line, 32767, value)) return false;
    const auto [page, left, top, width, height, x, y] = values;
    if (!art || page < 0 || page >= static_cast<int>(pages.size()) || left < 0 || top < 0 || width < 0 || height < 0 ||
        left + width > pages[page].width || top + height > pages[page].height)
      return false;
    auto small = [](int value) { return static_cast<std::int16_t>(value); };
    art->pieces.push_back({&pages[page], small(left), small(top), small(width), small(height), small(x), small(y)});
    return true;
  }
};

Index& index() {
  static Index index;
  return index;
}

}  // namespace

const Art* drawn_art(std::string_view name) {
  auto found = index().arts.find(std::string(name));
  return found == index().arts.end() || found->second.pieces.empty() ? nullptr : &found->second;
}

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
    known.resize(all_sprites().size());
    const Art* art = drawn_art(sprite->name);
    if (!art || art->frames() < sprite->frames) art = &stand_ins.emplace_back(stand_in(*sprite.operator->()));
    return *(known[sprite.number()] = art);
  }
};
Arts pictures{stand_in, {}, {}}, palettes{stand_in_palette, {}, {}}, patterns{stand_in_pattern, {}, {}};
}  // namespace

const Art& art_of(Sprite sprite) { return pictures.of(sprite); }
const Piece& palette_of(Sprite sprite) { return palettes.of(sprite).pieces[0]; }
const Piece& pattern_of(Sprite sprite, double frame) {
  return patterns.of(sprite).frame(frame_number(sprite, frame))[0];
}

const Art& tiles_of(const std::string& tileset) {
  if (const Art* art = drawn_art("tiles " + tileset)) return *art;
  static const Art tiles = stand_in_tiles();
  return tiles;
}

// ---- Pages of images made at run time ----------------------------------------------------------

// Images stand in rows as high as their highest.
struct Shelves : device::Page {
  int x = 0, y = 0, row = 0;
  bool has_room(int width, int height) {
    if (x + width > device::page_side) x = 0, y += row, row = 0;
    row = std::max(row, height);
    return y + height <= device::page_side;
  }
};

Piece keep(const Pixels& image) {
  static std::deque<Shelves> pages(1);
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

// ---- Texture groups ----------------------------------------------------------------------------

std::vector<int> pages_of(std::string_view group) {
  std::vector<int> pages;
  for (std::size_t i = 0; i < index().pages.size(); ++i)
    if (index().pages[i].group == group) pages.push_back(static_cast<int>(i));
  return pages;
}
bool page_loaded(int page) { return !ready() || index().pages.at(page).layer >= 0; }
void load_page(int page) {
  if (ready()) device::load(index().pages.at(page));
}
void release_page(int page) { device::release(index().pages.at(page)); }

}  // namespace draw
