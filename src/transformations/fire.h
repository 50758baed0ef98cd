#pragma once

struct obj_player;

bool can_burn(const obj_player& player);            // ask this before you burn him
void set_on_fire(obj_player& player, double rise);  // throws the player up at the speed `rise`
void scorch(obj_player& player, double rise);       // the same, with a scream and a rumble
