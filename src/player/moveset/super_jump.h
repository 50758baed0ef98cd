#pragma once

struct obj_player;

// Ends a rise at the ceiling, with a blow that shakes the view and the enemies in it.
void hit_ceiling(obj_player& player);
