#include "engine/draw/indexed.h"

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <unordered_map>

namespace draw {

// Returns the colour's place in the table, and adds a new one there. Once it is full, the most similar one stands in.
static std::uint8_t find_or_add(std::vector<Colour>& colours, Colour wanted) {
  auto unlikeness = [&](Colour c) {
    return std::abs(c.r - wanted.r) + std::abs(c.g - wanted.g) + std::abs(c.b - wanted.b) + std::abs(c.a - wanted.a);
  };
  if (colours.size() < most_colours && std::ranges::find(colours, wanted) == colours.end()) colours.push_back(wanted);
  return static_cast<std::uint8_t>(std::ranges::min_element(colours, {}, unlikeness) - colours.begin());
}

Indexed indexed(const Pixels& pixels, std::vector<Colour> colours) {
  Indexed picture{pixels.width, pixels.height, std::vector<std::uint8_t>(pixels.rows.size()), std::move(colours)};
  std::unordered_map<std::uint32_t, std::uint8_t> places;  // of the colours so far
  std::uint8_t place = 0;
  for (std::size_t i = 0; i < pixels.rows.size(); ++i) {
    const Colour colour = pixels.rows[i];
    if (i == 0 || colour != pixels.rows[i - 1]) {  // most pixels are as the one before, which saves a search
      const auto [found, is_new] = places.try_emplace(std::bit_cast<std::uint32_t>(colour));
      if (is_new) found->second = find_or_add(picture.colours, colour);
      place = found->second;
    }
    picture.rows[i] = place;
  }
  return picture;
}

}  // namespace draw
