#pragma once
// What a chaser that jumps over walls and gaps looks for ahead: on the side to which it moves.

#include "frame/solids.h"

namespace obstacles {

inline constexpr double knees = 25, head = 28;  // pixels below and above the middle of a figure

inline const Instance* wall_ahead(const Thing& one) {
  constexpr double reach = 78;  // pixels
  return first_on_line<obj_solid>({one.x, one.y + knees}, {one.x + reach * sign(one.hsp), one.y + knees});
}

inline bool platform_ahead(const Thing& one) {
  constexpr double reach = 96;  // pixels
  const double there = one.x + reach * sign(one.hsp);
  return any_on_line<obj_platform>({there, one.y + knees}, {there, one.y - head});
}

// Whether one of these kinds is ground to walk on.
template <class... Grounds>
bool floor_ahead(const Thing& one) {
  constexpr double reach = 16, deepest = 64;  // pixels ahead, and down
  const Point from{one.x + reach * sign(one.hsp), one.y}, to{from.x, one.y + deepest};
  return (any_on_line<Grounds>(from, to) || ...);
}

}  // namespace obstacles
