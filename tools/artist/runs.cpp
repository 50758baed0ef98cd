/*
 * Stores a rectangle row by row as runs without places, and lays them out again in the same order,
 * so a spot of another size would misread them.
 */
#include "runs.h"

#include <algorithm>

Runs::Runs(const draw::Pixels& pixels, const PatchPlace& part) {
  const int right = part.left + part.width;
  for (int y = part.top; y < part.top + part.height; ++y)
    for (int x = part.left; x < right; x += runs_.back().length) {
      int end = x + 1;
      while (end < right && pixels.at(end, y) == pixels.at(x, y)) ++end;
      // A row of red, red, blue becomes {red, 2}, {blue, 1}.
      runs_.push_back({pixels.at(x, y), static_cast<std::uint16_t>(end - x)});
    }
  runs_.shrink_to_fit();
}

void Runs::lay_on(draw::Pixels& page, const PatchPlace& spot) const {
  auto run = runs_.begin();
  for (int y = spot.top; y < spot.top + spot.height; ++y) {
    int x = spot.left;
    while (x < spot.left + spot.width) {
      std::fill_n(&page.at(x, y), run->length, run->colour);
      x += run->length;
      ++run;
    }
  }
}
