#pragma once
// What lies ahead of a chaser that jumps over walls and gaps. Ahead is the side to which it moves.

#include "frame/solids.h"

namespace ahead {

inline constexpr double knees = 25, head = 28;  // pixels below and above the middle of a figure

inline const Instance* wall(const Thing& chaser) {
  constexpr double reach = 78;  // pixels
  const double there = chaser.x + reach * sign(chaser.hsp);
  return first_on_line<obj_solid>({chaser.x, chaser.y + knees}, {there, chaser.y + knees});
}

inline bool platform(const Thing& chaser) {
  constexpr double reach = 96;  // pixels
  const double there = chaser.x + reach * sign(chaser.hsp);
  return any_on_line<obj_platform>({there, chaser.y + knees}, {there, chaser.y - head});
}

// Whether there is ground of one of these kinds to walk on.
template <class... Grounds>
bool floor(const Thing& chaser) {
  constexpr double reach = 16, deepest = 64;  // pixels ahead, and down
  const Point from{chaser.x + reach * sign(chaser.hsp), chaser.y}, to{from.x, chaser.y + deepest};
  return (any_on_line<Grounds>(from, to) || ...);
}

}  // namespace ahead
