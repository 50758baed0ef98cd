#pragma once

struct obj_player;

// His trousers burn: he shoots up at that speed, and keeps the one he had across.
void set_on_fire(obj_player& player, double rise);
