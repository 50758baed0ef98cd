// What the pages take over from the last build.
//
// "index.txt" is for the game, and src/engine/draw/pages.cpp describes it. "keys.txt" has a line for each of its
// sprites: key and group, and of each frame the number of its patch, how many colours that has, and which:
//
//   5e1c03a97f42d8b6 things 8213376 1 4278190335 9120445 2 4278190080 4278190335

#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

#include "engine/draw/art.h"
#include "pages.h"

Pages::Pages(std::string folder) : folder_(std::move(folder)) {
  std::filesystem::create_directories(folder_);
  if (read_last_build()) return;
  // What was read of a build that broke off counts for nothing: everything is drawn anew.
  last_sprites_.clear();
  last_pages_.clear();
}

// Reads a frame: its place on the page from a line of "index.txt", its patch from "keys.txt". Returns false if either
// is broken off.
bool Pages::read_frame(const std::string& index_line, std::istream& keys, Sprite& sprite) {
  std::istringstream words(index_line);
  std::size_t page = 0, colours = 0;
  PatchPlace spot;
  Frame frame;
  words >> page >> spot.left >> spot.top >> spot.width >> spot.height >> frame.x >> frame.y;
  keys >> frame.patch.number >> colours;
  const bool is_plausible = page < last_pages_.size() && colours <= page_colours;
  if (!words || !keys || !is_plausible) return false;
  frame.patch.colours.resize(colours);
  for (std::uint32_t& colour : frame.patch.colours) keys >> colour;
  frame.patch.width = spot.width;
  frame.patch.height = spot.height;
  sprite.frames.push_back(frame);
  last_pages_[page].layout[frame.patch.number] = spot;
  return true;
}

// Reads both files in step: each sprite and frame of the index takes its part from `keys`. Returns false if that build
// was broken off, or if files are missing.
bool Pages::read_last_build() {
  constexpr std::string_view begins_page = "page ", begins_sprite = "sprite ";
  std::ifstream index(folder_ + "/index.txt"), keys(folder_ + "/keys.txt");
  Sprite* sprite = nullptr;
  for (std::string line; keys && std::getline(index, line);) {
    if (line.starts_with(begins_page)) {
      Page& page = last_pages_.emplace_back();
      std::istringstream words(line.substr(begins_page.size()));
      int unused_width, unused_height;  // they follow from the layout
      words >> page.file >> unused_width >> unused_height >> page.group;
      if (!std::filesystem::exists(folder_ + "/" + page.file)) return false;
    } else if (line.starts_with(begins_sprite)) {
      sprite = &last_sprites_[line.substr(begins_sprite.size())];
      keys >> sprite->key >> sprite->group;
    } else {
      const bool is_whole = sprite && read_frame(line, keys, *sprite);
      if (!is_whole) return false;
    }
  }
  return !keys.fail();
}

bool Pages::take_unchanged(const std::string& name, const std::string& key) {
  const auto last = last_sprites_.find(name);
  if (last == last_sprites_.end() || last->second.key != key) return false;
  sprites_.insert(*last);
  return true;
}

// Cuts the patches that these pages need, and that were not drawn anew, out of the old pages.
void Pages::take_from_last_build(const std::vector<const Page*>& changed) {
  std::set<std::uint64_t> wanted;
  for (const Page* page : changed)
    for (const auto& [number, spot] : page->layout) wanted.insert(number);
  for (const Page& page : last_pages_) {
    draw::Pixels image;
    for (const auto& [number, spot] : page.layout) {
      if (!wanted.contains(number) || pixels_.contains(number)) continue;
      if (!image.width) image = draw::read_png(folder_ + "/" + page.file);
      pixels_[number] = Runs(image, spot);
    }
  }
}
