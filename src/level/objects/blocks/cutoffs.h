#pragma once
// The ground around a secret block. Once the block is gone, the walls beside it show ragged edges, the cutoffs.

#include <string>
#include <vector>

#include "engine/world.h"

extern const std::vector<std::string> ground_layers;  // the layers whose tiles may cover a secret wall

// Opens the wall where a block was: shows the edges, and clears the tiles of the block and of the markers beside it.
void open_wall(const Instance& block, const std::vector<std::string>& tiles);

// The ragged edge of a wall. It is hidden until the block beside it breaks.
struct obj_cutoff : Instance {
  KIND(obj_cutoff, Instance)
  obj_cutoff();
};
struct obj_cutoffsmall : obj_cutoff {
  KIND(obj_cutoffsmall, obj_cutoff)
  obj_cutoffsmall();
  void create() override;
};
double scr_cutoff_get_angle(const obj_cutoff& edge);  // the direction it faces, 0 to 360 degrees

// Marks a cell beside a secret block. Its tiles disappear when that block breaks.
struct obj_tiledestroy : Instance {
  KIND(obj_tiledestroy, Instance)
  obj_tiledestroy();
  void destroyed() override;
};
