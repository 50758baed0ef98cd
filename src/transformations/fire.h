#pragma once

struct obj_player;

bool burns(const obj_player& player);               // whether the player can be set on fire
void set_on_fire(obj_player& player, double rise);  // throws the player up at the speed `rise`
void scorch(obj_player& player, double rise);       // the same, with a scream and a rumble
