#pragma once
// Draws the players. They only keep the fields by which they are drawn, such as their pose and their flash.

#include "engine/draw.h"

struct obj_player;

void draw_players();
void draw_player_flashes();  // of those that were just hit
void draw_heat();            // copies of the player's pose, which tremble around him while he is furious in a fight

draw::Effect jetpack_glow(const obj_player& player);  // for a second drawing over a player who has a jetpack
