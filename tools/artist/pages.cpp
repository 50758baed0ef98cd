#include "pages.h"

#include <algorithm>
#include <bit>
#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>
#include <stdexcept>
#include <utility>

#include "engine/draw/art.h"
#include "parallel.h"

namespace fs = std::filesystem;

static constexpr Colour air{0, 0, 0, 0};

static std::vector<std::uint32_t> colours_of(const draw::Pixels& pixels) {
  std::set<std::uint32_t> colours;
  Colour last = air;  // most pixels have the colour of the one before
  for (Colour colour : pixels.rows) {
    if (colour != last && colour != air) colours.insert(std::bit_cast<std::uint32_t>(colour));
    last = colour;
  }
  return {colours.begin(), colours.end()};
}

// The number also depends on the width, since the same bytes may be a picture of another shape.
static Patch patch_of(const draw::Pixels& pixels) {
  const std::string_view bytes(reinterpret_cast<const char*>(pixels.rows.data()), pixels.rows.size() * sizeof(Colour));
  return {std::hash<std::string_view>{}(bytes) + pixels.width, pixels.width, pixels.height, colours_of(pixels)};
}

DrawnFrame::DrawnFrame(const Picture& picture)
    : Frame{patch_of(picture.pixels), picture.x, picture.y},
      pixels(picture.pixels, {0, 0, picture.pixels.width, picture.pixels.height}) {}

void Pages::add(const std::string& name, const std::string& group, const std::string& key,
                std::vector<DrawnFrame> frames) {
  Sprite& sprite = sprites_[name] = {group, key, {}};
  for (DrawnFrame& frame : frames) {
    const Patch& patch = frame.patch;
    if (std::max(patch.width, patch.height) > page_side) throw std::runtime_error(name + " is larger than a page");
    if (patch.colours.size() > page_colours) throw std::runtime_error(name + " has more colours than a page");
    pixels_[patch.number] = std::move(frame.pixels);
    sprite.frames.push_back(std::move(frame));
  }
}

std::vector<Pages::Page> Pages::pack() const {
  std::map<std::string, std::vector<Patches>> groups;
  for (const auto& [name, sprite] : sprites_) {
    Patches& patches = groups[sprite.group].emplace_back();
    for (const Frame& frame : sprite.frames) patches.push_back(frame.patch);
  }
  std::vector<Page> pages;
  for (const auto& [group, sprites] : groups) {
    int number = 0;
    for (Layout& layout : lay_out(sprites)) {
      pages.push_back({group + "_" + std::to_string(number) + ".png", group, std::move(layout)});
      ++number;
    }
  }
  return pages;
}

std::vector<std::string> Pages::write() {
  const std::vector<Page> pages = pack();
  std::vector<const Page*> changed;
  std::vector<std::string> written;
  for (const Page& page : pages)
    if (std::ranges::find(last_pages_, page) == last_pages_.end()) {
      changed.push_back(&page);
      written.push_back(page.file);
    }
  take_from_last_build(changed);

  // This build may break off while it writes. Without keys.txt, the next one draws everything.
  fs::remove(folder_ + "/keys.txt");
  in_parallel(static_cast<int>(changed.size()), [&](int i) { write_page(*changed[i]); });
  for (const Page& old : last_pages_)
    if (std::ranges::find(pages, old.file, &Page::file) == pages.end()) fs::remove(folder_ + "/" + old.file);
  write_index(pages);
  return written;
}

static std::pair<int, int> size_of(const Layout& layout) {
  int width = 0, height = 0;
  for (const auto& [number, spot] : layout) {
    width = std::max(width, spot.left + spot.width);
    height = std::max(height, spot.top + spot.height);
  }
  return {width, height};
}

void Pages::write_page(const Page& page) const {
  const auto [width, height] = size_of(page.layout);
  draw::Pixels image(width, height);
  for (const auto& [number, spot] : page.layout) pixels_.at(number).lay_on(image, spot);
  draw::save_png(draw::indexed(image), folder_ + "/" + page.file);
}

std::size_t Pages::page_with(std::uint64_t patch, const std::string& group, const std::vector<Page>& pages) {
  const auto has_it = [&](const Page& page) { return page.group == group && page.layout.contains(patch); };
  return std::ranges::find_if(pages, has_it) - pages.begin();
}

void Pages::write_index(const std::vector<Page>& pages) const {
  std::ofstream index(folder_ + "/index.txt"), keys(folder_ + "/keys.txt");
  for (const Page& page : pages) {
    const auto [width, height] = size_of(page.layout);
    index << "page " << page.file << ' ' << width << ' ' << height << ' ' << page.group << '\n';
  }
  for (const auto& [name, sprite] : sprites_) {
    index << "sprite " << name << '\n';
    keys << sprite.key << ' ' << sprite.group;
    for (const Frame& frame : sprite.frames) {
      const std::size_t page = page_with(frame.patch.number, sprite.group, pages);
      const Spot& spot = pages[page].layout.at(frame.patch.number);
      index << page << ' ' << spot.left << ' ' << spot.top << ' ' << spot.width << ' ' << spot.height
            << ' ' << frame.x << ' ' << frame.y << '\n';
      keys << ' ' << frame.patch.number << ' ' << frame.patch.colours.size();
      for (std::uint32_t colour : frame.patch.colours) keys << ' ' << colour;
    }
    keys << '\n';
  }
  if (!index.flush() || !keys.flush()) throw std::runtime_error("cannot write " + folder_ + "/index.txt");
}
