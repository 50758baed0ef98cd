#pragma once
// Numbers as rules use them: limits, whole pixels, and the size of the screen.

#include <algorithm>
#include <cmath>

// Sums of tenths miss whole numbers by a hair. To ask whether a value has come to a limit, use `reached` or `sunk_to`.
inline constexpr double tolerance = 0.00001;
inline bool reached(double value, double limit) { return value >= limit - tolerance; }
inline bool sunk_to(double value, double limit) { return value <= limit + tolerance; }

inline int sign(double value) { return (value > 0) - (value < 0); }

// The whole pixel nearest to a place, at most a billion from 0.
inline int pixel(double place) {
  const double near = std::min(std::max(-1e9, place + 0.5), 1e9);
  const int cut = static_cast<int>(near);  // towards 0: upwards, if it is negative
  return cut - (near < cut);
}

// The whole pixel at which a move ends: the nearest, and of two equally near ones the further on.
inline double landing(double target, int direction) {
  return direction < 0 ? std::ceil(target - 0.5) : std::floor(target + 0.5);
}

// The picture that rooms, films and menus are laid out for, in pixels. Options may make the shown one larger.
inline constexpr int screen_width = 960, screen_height = 540;
