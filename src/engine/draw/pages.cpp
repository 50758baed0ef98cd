// Pages that the build has drawn: files full of sprites, and an index that tells where each frame lies.
//
//   page entrance_0.png 2048 1024 entrancegroup      file, width, height, texture group
//   sprite spr_player_idle                           then its frames, in order:
//   0 128 64 40 62 60 84                             page, left, top, width, height, place in the frame
//
// "sprite tiles entrance" are the tiles of a level. Palettes and patterns are not trimmed.

#include <charconv>
#include <deque>
#include <map>
#include <stdexcept>

#include "engine/draw/art.h"
#include "engine/files.h"
#include "engine/utf8.h"

namespace draw {
namespace {

struct BuiltPage : device::Page {
  files::Path file;
  std::string group;
  int width = 0, height = 0;

  void write_content() override {
    Indexed image;
    try {
      image = read_indexed_png(file.string());
    } catch (const std::runtime_error& error) {
      log_fault(error.what());
    }
    // A damaged page shows in one loud colour, and the game goes on.
    if (image.width != width || image.height != height) image = indexed(Pixels(width, height, {255, 0, 255}));
    device::write(*this, 0, 0, image);
  }
};

std::deque<BuiltPage> pages;

struct Index {
  files::Path file;
  std::string text;
  std::size_t first_page;  // in `pages`: its frames count the pages from there
};
std::deque<Index> indexes;

// The lines of a sprite are read when it is first drawn, as there are a hundred thousand frames.
struct BuiltArt {
  const Index* index;
  std::string_view unread;  // its lines, until `read_frames_once` has read them
  Art art;
};
std::map<std::string_view, BuiltArt> arts;

// Reads numbers from the front of a line until `numbers` is full, and cuts them off.
bool take_numbers(std::string_view& line, std::span<int> numbers) {
  for (int& number : numbers) {
    auto [end, fault] = std::from_chars(line.data(), line.data() + line.size(), number);
    if (fault != std::errc{}) return false;
    line.remove_prefix(end - line.data());
    line.remove_prefix(std::min(line.find_first_not_of(' '), line.size()));
  }
  return true;
}

void complain_of(const Index& index, std::string_view line) {
  const auto number = std::count(index.text.data(), line.data(), '\n') + 1;
  log_fault(index.file.string() + ", line " + std::to_string(number) + ": " + std::string(line));
}

// ---- The index ---------------------------------------------------------------------------------

constexpr std::string_view page_word = "page ", sprite_word = "sprite ";  // first words of lines in the index

// Cuts the first word off a line, and the blank behind it.
std::string_view take_word(std::string_view& line) {
  const std::string_view word = line.substr(0, line.find(' '));
  line.remove_prefix(std::min(word.size() + 1, line.size()));
  return word;
}

// Adds a page also for a bad line, because frames name their pages by number. Its size stays 0, so no frame lies on it.
bool read_page(std::string_view line, const files::Path& folder) {
  BuiltPage& page = pages.emplace_back();
  page.file = folder / take_word(line);
  int size[2];
  if (!take_numbers(line, size)) return false;
  const auto [width, height] = size;
  const bool is_possible = std::min(width, height) >= 1 && std::max(width, height) <= device::page_side;
  if (!is_possible) return false;
  page.width = width;
  page.height = height;
  page.group = line;
  return true;
}

// Reads the pages, which stand first in an index, and returns the rest.
std::string_view read_pages(const Index& index, const files::Path& folder) {
  std::string_view rest = index.text;
  while (!rest.empty() && !rest.starts_with(sprite_word)) {
    const std::string_view line = utf8::take_line(rest);
    if (!line.starts_with(page_word) || !read_page(line.substr(page_word.size()), folder)) complain_of(index, line);
  }
  return rest;
}

// Takes a sprite off the front of the index: its line, and those of its frames.
std::string_view take_sprite(std::string_view& index) {
  static const std::string next_sprite = "\n" + std::string(sprite_word);
  const std::string_view sprite = index.substr(0, index.find(next_sprite));
  index.remove_prefix(std::min(sprite.size() + 1, index.size()));
  return sprite;
}

void read_index(const files::Path& folder) {
  const files::Path file = folder / "index.txt";
  const Index& index = indexes.emplace_back(Index{file, files::read(file).text, pages.size()});
  std::string_view rest = read_pages(index, folder);
  while (!rest.empty()) {
    std::string_view lines = take_sprite(rest);
    const std::string_view name = utf8::take_line(lines).substr(sprite_word.size());
    arts[name] = {.index = &index, .unread = lines};
  }
}

// ---- The frames of a sprite --------------------------------------------------------------------

bool read_frame(std::string_view line, std::size_t first_page, Art& art) {
  int numbers[7];
  if (!take_numbers(line, numbers)) return false;
  const auto [number, left, top, width, height, x, y] = numbers;
  if (number < 0 || first_page + number >= pages.size()) return false;
  BuiltPage& page = pages[first_page + number];
  if (std::min({left, top, width, height}) < 0) return false;
  if (left > page.width - width || top > page.height - height) return false;
  auto small = [](int value) { return static_cast<std::int16_t>(value); };
  art.pieces.push_back({&page, small(left), small(top), small(width), small(height), small(x), small(y)});
  return true;
}

void read_frames_once(BuiltArt& built) {
  while (!built.unread.empty()) {
    const std::string_view line = utf8::take_line(built.unread);
    if (read_frame(line, built.index->first_page, built.art)) continue;
    complain_of(*built.index, line);
    built.unread = {};
  }
}

}  // namespace

void add_pictures(const std::string& folder) {
  read_index(folder);
  forget_arts();
}

bool has_pictures() { return !arts.empty(); }

const Art* drawn_art(std::string_view name) {
  const auto found = arts.find(name);
  if (found == arts.end()) return nullptr;
  read_frames_once(found->second);
  return found->second.art.pieces.empty() ? nullptr : &found->second.art;
}

// ---- Texture groups ----------------------------------------------------------------------------

std::vector<std::string> groups() {
  std::vector<std::string> names;
  for (const BuiltPage& page : pages)
    if (std::ranges::find(names, page.group) == names.end()) names.push_back(page.group);
  return names;
}

std::vector<int> pages_of(std::string_view group) {
  std::vector<int> found;
  for (std::size_t i = 0; i < pages.size(); ++i)
    if (pages[i].group == group) found.push_back(static_cast<int>(i));
  return found;
}

// Without a window nothing has to be loaded, so all pages count as loaded.
bool page_loaded(int page) { return !ready() || pages.at(page).layer >= 0; }

void load_page(int page) {
  if (ready()) device::load(pages.at(page));
}
void reserve_pages(int more) {
  if (ready()) device::reserve(more);
}
std::size_t bytes_of_pages() { return device::bytes_of_pages(); }
void release_page(int page) { device::release(pages.at(page)); }

}  // namespace draw
