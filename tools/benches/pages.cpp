// The pages of pictures: how much memory they take in the first level, and how long they take to load.
#include <algorithm>
#include <chrono>

#include "engine/app.h"
#include "frame/loadingscreen.h"
#include "startup.h"
#include "tools/benches/bench.h"

namespace {

void load_pages(const std::string& group) {
  for (int page : draw::pages_of(group)) draw::load_page(page);
}

// The milliseconds that it takes to load the pages of a group once more
double time_to_load(const std::string& group) {
  flush_textures({group});
  const auto start = std::chrono::steady_clock::now();
  load_pages(group);
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

double quickest_load() {
  draw::open_offscreen();
  const char* first_level = "entrancegroup";
  return std::min({time_to_load(first_level), time_to_load(first_level), time_to_load(first_level)});
}

// Starts a new game, and exchanges its pages as the first level does. Returns how much memory they take.
double mib_in_first_level() {
  draw::open_offscreen();
  start_game();
  constexpr int first_film = 1000;  // frames, with the loading screen before it
  for (int frame = 0; frame < first_film; ++frame) app::step();
  flush_textures(groups_of_other_levels({}));
  for (const char* group : {"baddiegroup", "levelstructuregroup", "entrancegroup"}) load_pages(group);
  empty_world();
  return static_cast<double>(draw::bytes_of_pages()) / (1 << 20);
}

const Figure page_figures[] = {
    count_at_most(200, "MiB of pages with a level loaded", mib_in_first_level),
    at_most(100, "ms to load the first level's pages", quickest_load),
};

}  // namespace
