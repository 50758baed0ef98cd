#pragma once

struct obj_player;

// State 208: a player flies through everything, with the direction keys.
void scr_player_debugstate(obj_player& player);
