#pragma once
// What a broken block changes in the ground around it. The tiles that have covered the block are cleared. The walls
// beside a secret block then show ragged edges, the cutoffs.

#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

// Clears the cells under a thing on one of the room's layers, or on several.
void scr_destroy_tiles(const Instance& thing, std::string_view layer);
void scr_destroy_tile_arr(const Instance& thing, const std::vector<std::string>& layers);
extern const std::vector<std::string> block_layers;  // the layers whose tiles may cover a block

// ---- Secret walls ------------------------------------------------------------------------------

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
