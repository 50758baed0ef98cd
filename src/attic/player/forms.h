#pragma once
// What the forms, moves and weapons of earlier editions share. Only the console puts the player into their states.

#include "engine/sprite.h"

struct obj_player;

void go_into(obj_player& player, int state, Sprite pose);
void face_keys(obj_player& player);  // sets `move` by the keys, and turns the player that way
bool presses_jump(const obj_player& player);
void take_off(obj_player& player, double speed);  // jumps, and uses up the press of jump

void scatter_pellets(const obj_player& player, bool down);  // fires three, in a fan (shotgun.cpp)
