#pragma once

struct obj_player;

bool burns(const obj_player& player);               // in some states nothing sets him on fire
void set_on_fire(obj_player& player, double rise);  // he shoots up at that speed, and keeps the one he had across
void scorch(obj_player& player, double rise);       // the same with a scream and a rumble
