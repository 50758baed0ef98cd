#pragma once
// What only some moves have in common. The rest stands in player/core/player.h.

struct obj_player;

void slow_down_after_turn(obj_player& player);  // on foot and in the air, once for each turn
