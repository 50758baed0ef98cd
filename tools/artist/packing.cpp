#include "packing.h"

#include <algorithm>
#include <cmath>
#include <deque>
#include <functional>
#include <optional>
#include <set>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_rect_pack.h>

namespace {

// Share of a page up to which patches nearly always fit, so that their sum ends a page and not the packer's luck
constexpr double full = 0.92;
// What makes a sprite need much: its share of a page, or its number of colours
constexpr double large = 0.08;
constexpr std::size_t colourful = 30;

double share_of_page(const Patches& patches) {
  double pixels = 0;
  for (const Patch& patch : patches) pixels += (patch.width + 1) * (patch.height + 1);
  return pixels / page_side / page_side;
}

using Colours = std::set<std::uint32_t>;
Colours colours_of(const Patches& patches, Colours others = {}) {  // together with the others
  for (const Patch& patch : patches) others.insert(patch.colours.begin(), patch.colours.end());
  return others;
}

std::optional<Layout> fit(const Patches& patches) {
  std::vector<stbrp_rect> rects;
  for (const Patch& patch : patches) rects.push_back({0, patch.width + 1, patch.height + 1});  // a pixel between them
  stbrp_context context;
  std::vector<stbrp_node> nodes(page_side + 1);
  stbrp_init_target(&context, page_side + 1, page_side + 1, nodes.data(), static_cast<int>(nodes.size()));
  if (!stbrp_pack_rects(&context, rects.data(), static_cast<int>(rects.size()))) return {};
  Layout layout;
  for (std::size_t i = 0; i < rects.size(); ++i)
    layout[patches[i].number] = {rects[i].x, rects[i].y, patches[i].width, patches[i].height};
  return layout;
}

// How full these patches make a page: its room or its colours, whichever is scarcer.
double filled(const Patches& patches) {
  return std::max(share_of_page(patches) / full, static_cast<double>(colours_of(patches).size()) / page_colours);
}

Patches joined(Patches one, const Patches& other) {
  one.insert(one.end(), other.begin(), other.end());
  return one;
}

// Puts each part onto the page that stays the emptiest. Returns no pages if a part fits nowhere.
std::vector<Patches> spread(const std::vector<Patches>& parts, std::size_t count) {
  std::vector<Patches> pages(count);
  for (const Patches& part : parts) {
    std::multimap<double, Patches*> choices;  // the emptiest first
    for (Patches& page : pages)
      if (const double full_to = filled(joined(page, part)); full_to <= 1 || page.empty())
        choices.emplace(full_to, &page);
    const auto home = std::ranges::find_if(choices, [&](auto& choice) {
      return fit(joined(*choice.second, part)).has_value();
    });
    if (home == choices.end()) return {};
    *home->second = joined(std::move(*home->second), part);
  }
  return pages;
}

// Moves as many sprites as fit from the front of the queue onto the page, each with all its frames. A sprite with too
// many new colours for this page waits for the next.
void top_up(Patches& page, std::deque<Patches>& queue) {
  struct Taken {
    std::size_t place, size_before;
  };
  std::vector<Taken> taken;
  Colours colours = colours_of(page);
  for (std::size_t place = 0; place < queue.size(); ++place) {
    const Patches& next = queue[place];
    Colours more = colours_of(next, colours);
    if (more.size() > page_colours) continue;
    if (!page.empty() && share_of_page(page) + share_of_page(next) > full) break;
    colours = std::move(more);
    taken.push_back({place, page.size()});
    page.insert(page.end(), next.begin(), next.end());
  }
  for (; !fit(page); taken.pop_back()) page.resize(taken.back().size_before);
  for (; !taken.empty(); taken.pop_back()) queue.erase(queue.begin() + static_cast<long>(taken.back().place));
}

}  // namespace

std::vector<Layout> lay_out(const std::vector<Patches>& sprites) {
  std::vector<Patches> greedy;  // those that need much room or many colours
  std::deque<Patches> small;
  Patches all;
  std::set<std::uint64_t> seen;
  for (Patches frames : sprites) {
    std::erase_if(frames, [&](const Patch& frame) { return !seen.insert(frame.number).second; });
    all.insert(all.end(), frames.begin(), frames.end());
    const std::size_t colours = colours_of(frames).size();
    if (share_of_page(frames) >= large || colours > page_colours)
      for (const Patch& frame : frames) greedy.push_back({frame});
    else if (colours >= colourful)
      greedy.push_back(frames);
    else
      small.push_back(frames);
  }
  std::ranges::stable_sort(greedy, std::greater(), filled);

  std::vector<Patches> pages;
  for (auto count = static_cast<std::size_t>(std::ceil(filled(all))); pages.empty(); ++count)
    pages = spread(greedy, count);
  for (std::size_t i = 0; !small.empty(); ++i) top_up(i < pages.size() ? pages[i] : pages.emplace_back(), small);

  std::vector<Layout> layouts;
  for (const Patches& page : pages) layouts.push_back(*fit(page));
  return layouts;
}
