#pragma once
// What the bots know of players and arenas, and how they measure.

#include "tests/stage.h"

namespace known {
inline constexpr int foresight = 50;  // frames that a bot looks ahead
inline constexpr double walk_speed = 7, dash_speed = 10, jump_speed = 11;  // pixels a frame, roughly the player's
inline constexpr int wall = 64, ground = 448;  // pixels: the width of an arena's walls, and the y of its floor
inline constexpr double sudden = 40;           // pixels a frame: something this fast has just appeared

// Speed that a thing gains in a frame. A larger change is the beginning of another movement, and no gain.
inline double steady(double gain) { return std::abs(gain) > 2.5 ? 0 : gain; }

// The player's body as the bots expect it to move, a frame at a time
struct Body {
  double x, y, hsp, vsp;
  explicit Body(const obj_player& player);
  void walk(double speed);  // as far as the arena's walls
  void fall(double floor);  // rises or falls, and stops on the floor
  Box box() const;
};
}  // namespace known

inline Box wider(const Box& box, int by) { return {box.left - by, box.top, box.right + by, box.bottom}; }

// Distance between two boxes along the axis on which it is larger; below 0 if they overlap
int air_between(const Box& one, const Box& other);
