#pragma once

struct obj_player;

bool burns(const obj_player& player);               // whether fire would burn the player now: ask before the two below
void set_on_fire(obj_player& player, double rise);  // throws the player up at the speed `rise`
void scorch(obj_player& player, double rise);       // the same, with a scream and a rumble
