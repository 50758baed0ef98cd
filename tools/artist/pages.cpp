#include "pages.h"

#include "engine/draw_art.h"

#include <atomic>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <sstream>
#include <stdexcept>
#include <thread>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_rect_pack.h>

namespace fs = std::filesystem;

static constexpr int page_side = 2048;

void in_parallel(int count, const std::function<void(int)>& work) {
  std::atomic<int> next = 0;
  std::mutex mutex;
  std::exception_ptr fault;
  auto run = [&] {
    try {
      for (int i; (i = next++) < count;) work(i);
    } catch (...) {
      next = count;
      std::lock_guard lock(mutex);
      if (!fault) fault = std::current_exception();
    }
  };
  std::vector<std::thread> threads;
  for (unsigned i = std::max(std::thread::hardware_concurrency(), 1u); i > 0; --i) threads.emplace_back(run);
  for (std::thread& thread : threads) thread.join();
  if (fault) std::rethrow_exception(fault);
}

// ---- The last build ----------------------------------------------------------------------------

// "index.txt" is for the game; "keys.txt" has a line for each of its sprites, for the next build.
Pages::Pages(std::string folder) : folder_(std::move(folder)) {
  fs::create_directories(folder_);
  std::ifstream index(folder_ + "/index.txt"), keys(folder_ + "/keys.txt");
  Built* sprite = nullptr;
  for (std::string line; std::getline(index, line);) {
    std::istringstream words(line);
    if (line.starts_with("page ")) {
      Page page;
      words >> page.file >> page.file >> page.width >> page.height >> page.group;
      pages_.push_back(page);
    } else if (line.starts_with("sprite ")) {
      sprite = &sprites[line.substr(7)];
      keys >> sprite->key >> sprite->group;
      ++built_[sprite->group];
    } else if (sprite) {
      Place place;
      words >> place.page >> place.left >> place.top >> place.width >> place.height >> place.x >> place.y;
      sprite->frames.push_back(place);
    }
  }
  for (const Page& page : pages_)
    if (!fs::exists(folder_ + "/" + page.file)) {  // somebody has cleaned up half of it
      sprites.clear();
      pages_.clear();
      built_.clear();
      break;
    }
}

void Pages::write_index() const {
  std::ofstream index(folder_ + "/index.txt"), keys(folder_ + "/keys.txt");
  for (const Page& page : pages_)
    index << "page " << page.file << ' ' << page.width << ' ' << page.height << ' ' << page.group << '\n';
  for (const auto& [name, sprite] : sprites) {
    index << "sprite " << name << '\n';
    for (const Place& place : sprite.frames)
      index << place.page << ' ' << place.left << ' ' << place.top << ' ' << place.width << ' ' << place.height << ' '
            << place.x << ' ' << place.y << '\n';
    keys << sprite.key << ' ' << sprite.group << '\n';
  }
  if (!index.flush() || !keys.flush()) throw std::runtime_error("cannot write " + folder_ + "/index.txt");
}

// ---- Packing -----------------------------------------------------------------------------------

int Pages::pack() {
  std::map<std::string, Group> groups;
  for (auto& [name, sprite] : sprites) {
    Group& group = groups[sprite.group];
    group.name = sprite.group;
    group.sprites.push_back(&sprite);
  }
  std::vector<Group*> all, changed;
  for (auto& [name, group] : groups) {
    all.push_back(&group);
    const bool drawn = std::any_of(group.sprites.begin(), group.sprites.end(), [](Built* one) { return !one->pictures.empty(); });
    if (drawn || built_[name] != static_cast<int>(group.sprites.size())) changed.push_back(&group);
  }
  in_parallel(static_cast<int>(changed.size()), [&](int i) {
    take_pictures(*changed[i]);
    pack(*changed[i]);
  });

  // Pages are numbered through all groups, so that groups that did not change may move in the list
  std::vector<Page> pages;
  int written = 0;
  for (Group* group : all) {
    const int first = static_cast<int>(pages.size());
    int was_first = 0;
    if (group->pages.empty()) {
      while (pages_[was_first].group != group->name) ++was_first;
      for (const Page& page : pages_)
        if (page.group == group->name) pages.push_back(page);
    } else {
      written += static_cast<int>(group->pages.size());
      pages.insert(pages.end(), group->pages.begin(), group->pages.end());
    }
    for (Built* sprite : group->sprites)
      for (Place& place : sprite->frames) place.page += first - was_first;
  }
  auto used = [&](const Page& old) {
    return std::any_of(pages.begin(), pages.end(), [&](const Page& page) { return page.file == old.file; });
  };
  for (const Page& old : pages_)
    if (!used(old)) fs::remove(folder_ + "/" + old.file);
  pages_ = std::move(pages);
  return written;
}

// Those that were not drawn anew are cut out of the last build's pages.
void Pages::take_pictures(Group& group) const {
  std::map<int, draw::Pixels> read;
  for (Built* sprite : group.sprites) {
    if (!sprite->pictures.empty()) continue;
    for (const Place& place : sprite->frames) {
      draw::Pixels& page = read[place.page];
      if (!page.width) page = draw::read_png(folder_ + "/" + pages_[place.page].file);
      Picture& picture = sprite->pictures.emplace_back(Picture{{place.width, place.height}, place.x, place.y});
      for (int y = 0; y < place.height; ++y)
        std::copy_n(&page.at(place.left, place.top + y), place.width, &picture.pixels.at(0, y));
    }
  }
}

void Pages::pack(Group& group) const {
  // Equal pictures lie there once
  struct Less {
    bool operator()(const draw::Pixels* a, const draw::Pixels* b) const {
      if (a->width != b->width || a->height != b->height) return std::pair(a->width, a->height) < std::pair(b->width, b->height);
      return std::memcmp(a->rows.data(), b->rows.data(), a->rows.size() * sizeof(Colour)) < 0;
    }
  };
  std::map<const draw::Pixels*, int, Less> numbers;
  std::vector<const draw::Pixels*> pictures;
  for (Built* sprite : group.sprites)
    for (const Picture& picture : sprite->pictures)
      if (numbers.emplace(&picture.pixels, static_cast<int>(pictures.size())).second) pictures.push_back(&picture.pixels);

  std::vector<stbrp_rect> waiting;
  for (int i = 0; i < static_cast<int>(pictures.size()); ++i)
    waiting.push_back({i, pictures[i]->width + 1, pictures[i]->height + 1, 0, 0, 0});  // a pixel between them
  std::vector<Place> places(pictures.size());
  while (!waiting.empty()) {
    stbrp_context context;
    std::vector<stbrp_node> nodes(page_side);
    stbrp_init_target(&context, page_side + 1, page_side + 1, nodes.data(), page_side);
    stbrp_pack_rects(&context, waiting.data(), static_cast<int>(waiting.size()));

    const int number = static_cast<int>(group.pages.size());
    Page page{group.name + "_" + std::to_string(number) + ".png", group.name, 0, 0};
    std::vector<stbrp_rect> rest;
    for (const stbrp_rect& rect : waiting) {
      if (!rect.was_packed) {
        rest.push_back(rect);
        continue;
      }
      places[rect.id] = {number, rect.x, rect.y, rect.w - 1, rect.h - 1, 0, 0};
      page.width = std::max(page.width, rect.x + rect.w - 1);
      page.height = std::max(page.height, rect.y + rect.h - 1);
    }
    if (rest.size() == waiting.size()) throw std::runtime_error(group.name + " has a picture larger than a page");
    draw::Pixels image(page.width, page.height);
    for (const stbrp_rect& rect : waiting) {
      if (!rect.was_packed) continue;
      const draw::Pixels& picture = *pictures[rect.id];
      for (int y = 0; y < picture.height; ++y)
        std::copy_n(&picture.rows[static_cast<std::size_t>(y) * picture.width], picture.width, &image.at(rect.x, rect.y + y));
    }
    draw::save_png(image, folder_ + "/" + page.file);
    group.pages.push_back(page);
    waiting = std::move(rest);
  }

  for (Built* sprite : group.sprites) {
    sprite->frames.clear();
    for (const Picture& picture : sprite->pictures) {
      Place place = places[numbers.at(&picture.pixels)];
      place.x = picture.x;
      place.y = picture.y;
      sprite->frames.push_back(place);
    }
  }
}
