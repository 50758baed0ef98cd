#pragma once

struct obj_player;

// A rise ends with his head in the ceiling, and everybody feels it.
void hit_ceiling(obj_player& player);
