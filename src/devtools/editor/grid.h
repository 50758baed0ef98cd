#pragma once
// The grid on which objects are placed and dragged.

#include <cmath>

#include "engine/world.h"

// The line of the grid before a coordinate, and the one that is nearest to it
inline double snap_tile(double value, double grid) { return std::floor(value / grid) * grid; }
inline double nearest_line(double value, double grid) { return snap_tile(value + grid / 2, grid); }

// How an object lies on its grid
struct OnGrid {
  int snap_tile_val = 32;           // pixels from one line to the next
  double xoffset = 0, yoffset = 0;  // from a crossing of lines to the object's place

  Point place_for_click(Point at) const {
    return {snap_tile(at.x, snap_tile_val) + xoffset, snap_tile(at.y, snap_tile_val) + yoffset};
  }
  Point nearest_place(Point at) const {
    return {nearest_line(at.x - xoffset, snap_tile_val) + xoffset,
            nearest_line(at.y - yoffset, snap_tile_val) + yoffset};
  }
};
