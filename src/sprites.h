#pragma once
// The sprites of art/sprites.tsv by their names: `sprite = spr_player_idle`. Each folder is compiled with those names
// only that its files use (tools/sprite_names.awk collects them), so that a new sprite recompiles few folders.

#include "engine/sprite.h"

#ifndef SPRITES_OF_FOLDER
#include "sprites/all.h"
#endif

void set_game_sprites();  // hands the table to the engine
