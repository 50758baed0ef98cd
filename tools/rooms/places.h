#pragma once
// Where the things of one line of a layout lie: "12,7", "12,7..20,7*5^2", "[0,3..0,6]", "o" (see tools/room).

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "rooms/shapes.h"
#include "rooms/terrain.h"

struct Stand {
  double x = 0, y = 0, scale_x = 1, scale_y = 1;
  bool operator==(const Stand& other) const;  // to a hundredth
};

// Reads a place, or throws a RoomError. `grid` is the terrain with the letters that stand for things.
std::vector<Stand> stands_at(const std::string& place, const Shape& shape, const TerrainText& grid);

// The text that covers most of these stands, from the first on. Unset if only pixels and scales can express them.
struct Wording {
  std::string place;
  std::size_t count;
};
std::optional<Wording> place_of(std::span<const Stand> stands, const Shape& shape, const TerrainText& grid);

std::string number_text(double number);  // as short as can be
