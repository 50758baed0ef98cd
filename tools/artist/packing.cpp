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

// ---- How much of a page patches need -----------------------------------------------------------

// A page counts as full at this share of its space, since patches that sum up to more seldom fit.
constexpr double fill_limit = 0.92;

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

// How full these patches make a page, from 0 to 1: its space or its colours, whichever is scarcer.
double fill_of(const Patches& patches) {
  return std::max(share_of_page(patches) / fill_limit, static_cast<double>(colours_of(patches).size()) / page_colours);
}

// Lays the patches out on one page. Returns nothing if they do not fit.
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

// ---- Sprites by their need ---------------------------------------------------------------------

// A sprite that needs so much space, or so many colours, finds its place before the small ones.
constexpr double much_space = 0.08;  // share of the page
constexpr std::size_t many_colours = 30;

// The frames of all sprites, equal ones only once
struct Sorted {
  std::vector<Patches> greedy;  // those that need much space or many colours, the greediest first
  std::deque<Patches> small;
  Patches all;
};

Sorted sort_by_need(const std::vector<Patches>& sprites) {
  Sorted sorted;
  std::set<std::uint64_t> seen;
  for (const Patches& sprite : sprites) {
    Patches frames;
    for (const Patch& frame : sprite) {
      const bool is_new = seen.insert(frame.number).second;
      if (is_new) frames.push_back(frame);
    }
    sorted.all.insert(sorted.all.end(), frames.begin(), frames.end());
    const std::size_t colours = colours_of(frames).size();
    const bool is_taken_apart = share_of_page(frames) >= much_space || colours > page_colours;
    if (is_taken_apart)  // each frame goes where there is room
      for (const Patch& frame : frames) sorted.greedy.push_back({frame});
    else if (colours >= many_colours)
      sorted.greedy.push_back(frames);
    else
      sorted.small.push_back(frames);
  }
  std::ranges::stable_sort(sorted.greedy, std::greater(), fill_of);
  return sorted;
}

// ---- Greedy sprites: spread over as few pages as possible --------------------------------------

Patches joined(Patches one, const Patches& other) {
  one.insert(one.end(), other.begin(), other.end());
  return one;
}

// Puts each part onto the page that stays the emptiest. Returns no pages if a part fits nowhere.
std::vector<Patches> spread(const std::vector<Patches>& parts, std::size_t count) {
  std::vector<Patches> pages(count);
  for (const Patches& part : parts) {
    std::multimap<double, Patches*> choices;  // the emptiest first
    for (Patches& page : pages) {
      const double fill_with_part = fill_of(joined(page, part));
      if (fill_with_part <= 1 || page.empty()) choices.emplace(fill_with_part, &page);
    }
    const auto home = std::ranges::find_if(choices, [&](auto& choice) {
      return fit(joined(*choice.second, part)).has_value();
    });
    if (home == choices.end()) return {};
    *home->second = joined(std::move(*home->second), part);
  }
  return pages;
}

// ---- Small sprites: page after page ------------------------------------------------------------

// Puts sprites from the queue onto the page, each with all its frames, as long as their space adds up to no more than a
// page. A sprite with too many new colours for this page waits for the next. Returns their places in the queue.
std::vector<std::size_t> take_on_trial(Patches& page, const std::deque<Patches>& queue) {
  std::vector<std::size_t> taken;
  Colours colours = colours_of(page);
  for (std::size_t place = 0; place < queue.size(); ++place) {
    const Patches& next = queue[place];
    Colours more = colours_of(next, colours);
    if (more.size() > page_colours) continue;
    if (!page.empty() && share_of_page(page) + share_of_page(next) > fill_limit) break;
    colours = std::move(more);
    taken.push_back(place);
    page.insert(page.end(), next.begin(), next.end());
  }
  return taken;
}

// Moves as many sprites as fit from the front of the queue onto the page.
void top_up(Patches& page, std::deque<Patches>& queue) {
  std::vector<std::size_t> taken = take_on_trial(page, queue);
  while (!fit(page)) {  // gives the last one back
    page.resize(page.size() - queue[taken.back()].size());
    taken.pop_back();
  }
  for (; !taken.empty(); taken.pop_back())  // from behind, so that the other places stay right
    queue.erase(queue.begin() + static_cast<long>(taken.back()));
}

}  // namespace

std::vector<Layout> lay_out(const std::vector<Patches>& sprites) {
  auto [greedy, small, all] = sort_by_need(sprites);
  const auto least = static_cast<std::size_t>(std::ceil(fill_of(all)));  // fewer pages cannot hold everything
  std::vector<Patches> pages;
  for (std::size_t count = least; pages.empty(); ++count) pages = spread(greedy, count);
  for (std::size_t i = 0; !small.empty(); ++i) {
    if (i == pages.size()) pages.emplace_back();
    top_up(pages[i], small);
  }

  std::vector<Layout> layouts;
  for (const Patches& page : pages) layouts.push_back(*fit(page));
  return layouts;
}
