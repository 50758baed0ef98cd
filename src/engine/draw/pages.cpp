// Pages that the build has drawn: files full of sprites, and an index that tells where each frame lies.
//
//   page entrance_0.png 2048 1024 entrancegroup      file, width, height, texture group
//   sprite spr_player_idle                           then its frames, in order:
//   0 128 64 40 62 60 84                             page, left, top, width, height, place in the frame
//
// "sprite tiles entrance" are the tiles of a level. Palettes and patterns are not trimmed.

#include <charconv>

#include "engine/draw/art.h"
#include "engine/files.h"

namespace draw {
namespace {

struct BuiltPage : device::Page {
  files::Path file;
  std::string group;
  int width = 0, height = 0;

  BuiltPage() {
    fill = [this](Page&) { read(); };
  }
  void read() {
    Indexed image;
    try {
      image = read_indexed_png(file.string());
    } catch (const std::runtime_error& error) {
      log_line(error.what());
    }
    // A damaged page shows in one loud colour, and the game goes on
    if (image.width != width || image.height != height) image = indexed(Pixels(width, height, {255, 0, 255}));
    device::write(*this, 0, 0, image);
  }
};

std::deque<BuiltPage> pages;
std::map<std::string, Art, std::less<>> arts;

// Takes as many numbers as there are places for off the front of a line.
bool take_numbers(std::string_view& line, std::span<int> numbers) {
  for (int& number : numbers) {
    auto [end, fault] = std::from_chars(line.data(), line.data() + line.size(), number);
    if (fault != std::errc{}) return false;
    line.remove_prefix(end - line.data());
    line.remove_prefix(std::min(line.find_first_not_of(' '), line.size()));
  }
  return true;
}

bool read_page(std::string_view line, const files::Path& folder) {
  const std::size_t space = std::min(line.find(' '), line.size());
  int size[2];
  BuiltPage& page = pages.emplace_back();
  page.file = folder / line.substr(0, space);
  line.remove_prefix(std::min(space + 1, line.size()));
  if (!take_numbers(line, size) || std::min(size[0], size[1]) < 1 || std::max(size[0], size[1]) > device::page_side)
    return false;
  page.width = size[0];
  page.height = size[1];
  page.group = line;
  return true;
}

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

void read_index(const files::Path& folder) {
  const files::Text text = files::read(folder / "index.txt");
  const std::size_t first_page = pages.size();
  Art nobody, *art = &nobody;
  std::string_view rest = text.text;
  for (int number = 1; !rest.empty(); ++number) {
    const std::string_view line = rest.substr(0, rest.find('\n'));
    rest.remove_prefix(std::min(line.size() + 1, rest.size()));
    const bool is_page = line.starts_with("page ");
    if (line.starts_with("sprite ")) {
      art = &arts[std::string(line.substr(7))];
      art->pieces.clear();
    } else if (!(is_page ? read_page(line.substr(5), folder) : read_frame(line, first_page, *art))) {
      log_line((folder / "index.txt").string() + ", line " + std::to_string(number) + ": " + std::string(line));
      art = &nobody;
    }
  }
}

}  // namespace

void add_pictures(const std::string& folder) {
  read_index(folder);
  forget_arts();
}

bool has_pictures() { return !arts.empty(); }

const Art* drawn_art(std::string_view name) {
  auto found = arts.find(name);
  return found != arts.end() && !found->second.pieces.empty() ? &found->second : nullptr;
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
bool page_loaded(int page) { return !ready() || pages.at(page).layer >= 0; }
void load_page(int page) {
  if (ready()) device::load(pages.at(page));
}
void reserve_pages(int count) {
  if (ready()) device::reserve(count);
}
std::size_t bytes_of_pages() { return device::bytes_of_pages(); }
void release_page(int page) { device::release(pages.at(page)); }

}  // namespace draw
