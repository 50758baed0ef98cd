#pragma once
// What breaks the blocks of blocks.h.

#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

struct Thing;
struct obj_player;

// ---- By players --------------------------------------------------------------------------------

// Breaks the blocks that the players' moves break. Runs before a player moves, so that they are not in his way, and
// again after the move.
void scr_collide_destructibles();
// Breaks all blocks that the player would touch `offset` away from his place. False: there was none to break.
bool break_all(const obj_player& player, Point offset);
// Runs after a player's move: kills the rats that he touches, lets electric walls hurt him and a knight slide on ice.
void feel_blocks(obj_player& player);

// ---- By anything but players -------------------------------------------------------------------

// Breaks all blocks that `mover` would touch after a move of (dx, dy).
void scr_destroy_destructibles(const Instance& mover, double dx, double dy);
void break_enemy_blocks(const Thing& thrown);  // breaks each obj_enemyblock that is in its way in this frame

// ---- Their tiles -------------------------------------------------------------------------------

// Clears the cells under a thing on one of the room's layers, or on several.
void scr_destroy_tiles(const Instance& thing, std::string_view layer);
void scr_destroy_tile_arr(const Instance& thing, const std::vector<std::string>& layers);
