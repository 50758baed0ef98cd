#pragma once
// Draws the players. They only keep the fields by which they are drawn, such as their pose and their flash.

void draw_players();
void draw_player_flashes();  // of those that were just hit
void draw_heat();            // copies of the player's pose, which tremble around him while he is furious in a fight
