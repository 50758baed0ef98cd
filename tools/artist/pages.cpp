/*
 * Collects the frames of all sprites, packs them group by group into page images, and writes only
 * the pages that differ from the last build's. Each sprite comes in through `add` or
 * `take_unchanged`, and `write` follows once all are in. Frames refer to their pixels by patch
 * number, so equal frames share one entry in `pixels_`. Sprites taken over bring no pixels along:
 * `write` has them cut from the old pages where a changed page needs them.
 */
#include "pages.h"

#include <algorithm>
#include <bit>
#include <filesystem>
#include <fstream>
#include <set>
#include <stdexcept>
#include <utility>

#include "engine/draw/art.h"
#include "parallel.h"

namespace fs = std::filesystem;

// Gathers the distinct visible colours in a set, so the list comes out sorted and does not depend
// on where the colours lie.
static std::vector<std::uint32_t> colours_of(const draw::Pixels& pixels) {
  constexpr Colour transparent{0, 0, 0, 0};
  std::set<std::uint32_t> colours;
  Colour last = transparent;  // most pixels have the colour of the one before
  for (Colour colour : pixels.rows) {
    if (colour != last && colour != transparent) colours.insert(std::bit_cast<std::uint32_t>(colour));
    last = colour;
  }
  return {colours.begin(), colours.end()};
}

// The number also depends on the width, since the same bytes may be a picture of another shape.
static Patch patch_of(const draw::Pixels& pixels) {
  // The height needs no part in the number, as it follows from the width and the count of bytes.
  const std::string_view bytes(reinterpret_cast<const char*>(pixels.rows.data()), pixels.rows.size() * sizeof(Colour));
  return {std::hash<std::string_view>{}(bytes) + pixels.width, pixels.width, pixels.height, colours_of(pixels)};
}

// The spot spans the whole picture, whereas patches from old pages are cut from a part of an
// image.
DrawnFrame::DrawnFrame(const Picture& picture)
    : frame{patch_of(picture.pixels), picture.x, picture.y},
      pixels(picture.pixels, {0, 0, picture.pixels.width, picture.pixels.height}) {}

// The caller must keep other threads out meanwhile, as `draw_changes` does with its mutex.
void Pages::add(const std::string& name, const std::string& group, const std::string& key,
                std::vector<DrawnFrame> frames) {
  Sprite& sprite = sprites_[name] = {group, key, {}};
  for (auto& [frame, pixels] : frames) {
    const Patch& patch = frame.patch;
    // `lay_out` tries again until everything has a place, so it would never end with a frame that
    // is too large even for an empty page.
    if (std::max(patch.width, patch.height) > page_side) throw std::runtime_error(name + " is larger than a page");
    if (patch.colours.size() > page_colours) throw std::runtime_error(name + " has more colours than a page");
    // `patch` refers into `frame`, so its number must be used before the frame is moved away.
    pixels_[patch.number] = std::move(pixels);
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
    // Counts anew in each group: two pages of "things" become things_0.png and things_1.png.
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
  // Points into `pages`, which therefore must not change until the end.
  std::vector<const Page*> changed;
  for (const Page& page : pages)
    if (std::ranges::find(last_pages_, page) == last_pages_.end()) changed.push_back(&page);
  take_from_last_build(changed);  // as long as the old pages are there

  // This build may break off while it writes. Without keys.txt, the next one draws everything.
  fs::remove(folder_ + "/keys.txt");
  // The threads share `pixels_`, which is complete by now and only read.
  in_parallel(static_cast<int>(changed.size()), [&](int i) { write_page(*changed[i]); });
  // If a group shrinks from three pages to two, its file with number 2 goes here.
  for (const Page& old : last_pages_)
    if (std::ranges::find(pages, old.file, &Page::file) == pages.end()) fs::remove(folder_ + "/" + old.file);
  write_index(pages);
  // Comes last, so that keys.txt exists only when the pages and the index are written.
  write_keys();

  std::vector<std::string> written;
  for (const Page* page : changed) written.push_back(page->file);
  return written;
}

// The page reaches just to its outermost patches: one at left 10 with width 5 makes it at least 15
// wide.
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

void Pages::write_index(const std::vector<Page>& pages) const {
  std::ofstream index(folder_ + "/index.txt");
  for (const Page& page : pages) {
    const auto [width, height] = size_of(page.layout);
    index << "page " << page.file << ' ' << width << ' ' << height << ' ' << page.group << '\n';
  }
  for (const auto& [name, sprite] : sprites_) {
    index << "sprite " << name << '\n';
    const std::string& group = sprite.group;
    for (const Frame& frame : sprite.frames) {
      const std::uint64_t patch = frame.patch.number;
      // The group counts too, since groups are packed apart and may each hold an equal patch.
      const auto holds_patch = [&](const Page& page) { return page.group == group && page.layout.contains(patch); };
      const auto page = std::ranges::find_if(pages, holds_patch);
      const PatchPlace& spot = page->layout.at(patch);
      // The page's number is its position among the "page" lines, from 0.
      index << page - pages.begin() << ' ' << spot.left << ' ' << spot.top << ' ' << spot.width << ' ' << spot.height
            << ' ' << frame.x << ' ' << frame.y << '\n';
    }
  }
  // Flushing here brings out a failed write, which the destructor would pass over in silence.
  if (!index.flush()) throw std::runtime_error("cannot write " + folder_ + "/index.txt");
}

// Writes what the next build needs to know. last_build.cpp describes it, and reads it.
void Pages::write_keys() const {
  std::ofstream keys(folder_ + "/keys.txt");
  // Sprites and frames must come in the same order as in `write_index`, because the next build
  // reads both files in step.
  for (const auto& [name, sprite] : sprites_) {
    keys << sprite.key << ' ' << sprite.group;
    for (const Frame& frame : sprite.frames) {
      keys << ' ' << frame.patch.number << ' ' << frame.patch.colours.size();
      for (std::uint32_t colour : frame.patch.colours) keys << ' ' << colour;
    }
    keys << '\n';
  }
  if (!keys.flush()) throw std::runtime_error("cannot write " + folder_ + "/keys.txt");
}
