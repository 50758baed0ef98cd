#pragma once
// The corners and edges of a box, where handles stand and panels hide.

#include <string_view>

namespace dock {
enum Dock { top_left, left, bottom_left, top_right, right, bottom_right, top, bottom, count, unknown = -1 };

struct Side {
  std::string_view name;  // in the catalogue
  int x, y;               // x is -1 at the left edge, 0 halfway, and 1 at the right edge; y likewise from top to bottom
};
inline constexpr Side sides[count] = {  // in the order of the docks
    {"TopLeft", -1, -1}, {"Left", -1, 0},       {"BottomLeft", -1, 1}, {"TopRight", 1, -1},
    {"Right", 1, 0},     {"BottomRight", 1, 1}, {"Top", 0, -1},        {"Bottom", 0, 1}};
}  // namespace dock
