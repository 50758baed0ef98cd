#pragma once
// The sprites of art/sprites.tsv by their names: `sprite = spr_player_idle`. A folder is compiled with those names only
// that its files use (tools/sprite_names.awk writes them down), so that a new sprite compiles only who names it.

#include "engine/sprite.h"

#ifndef SPRITES_OF_FOLDER
#include "sprites/all.h"
#endif

void set_game_sprites();  // hands the table to the engine
