#pragma once
// What breaks the blocks of blocks.h.

#include "engine/world.h"

struct Thing;
struct obj_player;

// Breaks the blocks that the players' moves break. Runs before a player moves, so that they are not in his way, and
// again after the move.
void scr_collide_destructibles();
// Breaks all blocks that the player would touch `offset` away from his place. False: there was none to break.
bool break_all(const obj_player& player, Point offset);
// Runs after a player's move: kills the rats that he touches, lets electric walls hurt him and a knight slide on ice.
void feel_blocks(obj_player& player);

// For anything but players: breaks all blocks that `mover` would touch after a move of (dx, dy).
void scr_destroy_destructibles(const Instance& mover, double dx, double dy);
void break_enemy_blocks(const Thing& thrown);  // breaks each obj_enemyblock that is in its way in this frame
