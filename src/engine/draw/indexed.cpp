#include "engine/draw/indexed.h"

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <unordered_map>

namespace draw {

// Adds the colour if it is new. Once the table is full, the most similar colour stands in for it.
static std::uint8_t find_or_add(std::vector<Colour>& colours, Colour wanted) {
  auto unlikeness = [&](Colour c) {
    return std::abs(c.r - wanted.r) + std::abs(c.g - wanted.g) + std::abs(c.b - wanted.b) + std::abs(c.a - wanted.a);
  };
  if (colours.size() < most_colours && std::ranges::find(colours, wanted) == colours.end()) colours.push_back(wanted);
  return static_cast<std::uint8_t>(std::ranges::min_element(colours, {}, unlikeness) - colours.begin());
}

Indexed indexed(const Pixels& pixels, std::vector<Colour> colours) {
  Indexed picture{pixels.width, pixels.height, std::vector<std::uint8_t>(pixels.rows.size()), std::move(colours)};
  std::unordered_map<std::uint32_t, std::uint8_t> places;
  for (std::size_t i = 0; i < pixels.rows.size(); ++i) {
    if (i > 0 && pixels.rows[i] == pixels.rows[i - 1]) {
      picture.rows[i] = picture.rows[i - 1];
      continue;
    }
    auto [place, fresh] = places.try_emplace(std::bit_cast<std::uint32_t>(pixels.rows[i]));
    if (fresh) place->second = find_or_add(picture.colours, pixels.rows[i]);
    picture.rows[i] = place->second;
  }
  return picture;
}

}  // namespace draw
