#pragma once
// Finds the walls against which a running player comes on a way.

#include <vector>

#include "tools/checker/reach.h"

// The highest walls, in cells, that a jump clears and that a run goes over
inline constexpr int highest_jump = 4, highest_step = 1;

// A wall in the way of a running player. The letters stand for `start`, `foot` and `above`.
//
//   the way leads over it     the way turns back before it: the player has to run up the wall to get there
//
//         a                         a        #
//         ####                      ####     #
//         ####                      ####     #
//   s    f####                      s       f#
//   ##########                      ##########
struct Wall {
  Reach::Where foot, start;    // right before the wall, and where the run begins
  int side;                    // to which he runs, and the wall stands: -1 left, 1 right
  Reach::Where above;          // where the way goes on
  bool beyond_turn = false;    // the way turns back before the wall

  Room room() const { return foot.room.room; }
};

// The walls that are higher than so many cells, and those beyond a turn
std::vector<Wall> walls_on(const Reach& reach, const Reach::Places& way, int cleared);
