#pragma once
// Finds the walls against which a running player comes on a way.

#include <vector>

#include "tools/checker/reach.h"

inline constexpr int a_jump = 4;  // the highest wall, in cells, that a jump clears
inline constexpr int a_step = 1;  // the highest one that a run goes over

// A wall in the way of a running player. The letters stand for `start`, `before` and `above`. On the left, the way goes
// on over the wall. On the right, it turns back above the player before it comes to the wall: he runs on to the wall,
// and up it.
//
//         a              a        #
//         ####           ####     #
//         ####           ####     #
//   s    b####           s       b#
//   ##########           ##########
struct Wall {
  Reach::Where before, start;  // right before the wall, and where the run begins
  int side;                    // to which he runs, and the wall stands: -1 left, 1 right
  Reach::Where above;          // where the way goes on
  bool beyond_turn = false;    // as on the right

  Room room() const { return before.room.room; }
};

// The walls that are higher than so many cells, and those beyond a turn
std::vector<Wall> walls_on(const Reach& reach, const Reach::Places& way, int cleared);
