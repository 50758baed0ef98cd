#pragma once
// Where the things of one line of a layout lie: "12,7", "12,7..20,7*5^2", "[0,3..0,6]", "o" (see tools/room).

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "rooms/terrain.h"

struct Stand {
  double x = 0, y = 0, scale_x = 1, scale_y = 1;
  bool operator==(const Stand& other) const;  // to a hundredth
};

// What is put there: the box around its origin, and whether it stands on the floor of its cell or hovers in it.
struct Shape {
  Box box;
  bool hovers = false;
  bool left = false;  // mirrored
};
Shape shape_of(const Kind& kind);
Shape shape_of(Sprite decoration);

// Throws a RoomError for what is no place. `grid` is the terrain with the letters that stand for things.
std::vector<Stand> stands_at(const std::string& place, const Shape& shape, const TerrainText& grid);

// The place that says most of these, from the first on. None: only pixels and scales can say it.
struct Wording {
  std::string place;
  std::size_t count;
};
std::optional<Wording> place_of(std::span<const Stand> stands, const Shape& shape, const TerrainText& grid);

std::string number_text(double number);  // as short as can be
