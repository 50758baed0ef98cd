#pragma once
// What the forms, moves and weapons of earlier editions share. Only the console puts the player into their states.

#include "engine/sprite.h"

struct obj_player;

void go_into(obj_player& player, int state, Sprite pose);
double face_keys(obj_player& player);      // turns the player to the side that the keys say, and returns it: 1, -1 or 0
bool take_jump_press(obj_player& player);  // uses up a press of jump. False: there was none, or the player cannot jump

void scatter_pellets(const obj_player& player, bool down);  // fires three, in a fan
void scr_do_noisejetpack(obj_player& player);               // starts the jetpack at a jump in the air
