#include "packing.h"

#include <deque>
#include <optional>
#include <set>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_rect_pack.h>

namespace {

// Of a page. So much nearly always fits, so it is the sum that ends a page and not the packer's luck.
constexpr double full = 0.92;
constexpr double large = 0.08;

double share_of_page(const Patches& patches) {
  double pixels = 0;
  for (const Patch& patch : patches) pixels += (patch.width + 1) * (patch.height + 1);
  return pixels / page_side / page_side;
}

using Colours = std::set<std::uint32_t>;
Colours with(Colours colours, const Patches& patches) {
  for (const Patch& patch : patches) colours.insert(patch.colours.begin(), patch.colours.end());
  return colours;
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

// Moves as many as it can from the front of the queue onto the page, each whole or not at all. One whose colours
// the page has no room for waits for the next.
void top_up(Patches& page, std::deque<Patches>& queue) {
  struct Taken {
    std::size_t place, size_before;
  };
  std::vector<Taken> taken;
  Colours colours = with({}, page);
  for (std::size_t place = 0; place < queue.size(); ++place) {
    const Patches& next = queue[place];
    Colours more = with(colours, next);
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
  std::deque<Patches> frames_of_large, small;
  std::set<std::uint64_t> seen;
  for (Patches frames : sprites) {
    std::erase_if(frames, [&](const Patch& frame) { return !seen.insert(frame.number).second; });
    if (share_of_page(frames) < large && with({}, frames).size() <= page_colours) small.push_back(frames);
    else
      for (const Patch& frame : frames) frames_of_large.push_back({frame});
  }

  std::vector<Patches> pages;
  for (std::deque<Patches>* queue : {&frames_of_large, &small})  // the small ones fill the gaps between the large
    for (std::size_t i = 0; !queue->empty(); ++i) top_up(i < pages.size() ? pages[i] : pages.emplace_back(), *queue);

  std::vector<Layout> layouts;
  for (const Patches& page : pages) layouts.push_back(*fit(page));
  return layouts;
}
