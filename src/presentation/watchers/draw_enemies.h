#pragma once
// Draws enemies. They only keep the fields by which they are drawn, such as their pose and their flash.

#include "engine/draw.h"

struct obj_baddie;

void draw_enemies();        // all but those with `draws_itself`
void draw_enemy_flashes();  // of those that were just hit

// Draws one enemy, for those that are drawn apart from the others, or once more.
void draw_enemy(const obj_baddie& enemy, bool show_health, bool use_palette = true, Colour colour = white);

// About an enemy that a player may hold. Both are named after his moves.
bool enemy_is_superslam(const obj_baddie& enemy);  // he drives it head first into the ground
bool enemy_is_swingding(const obj_baddie& enemy);  // he swings it round
