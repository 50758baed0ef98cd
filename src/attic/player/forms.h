#pragma once
// What the forms, moves and weapons of earlier editions share. Only the console puts the player into their states.

#include "engine/sprite.h"

struct obj_player;

void go_into(obj_player& player, int state, Sprite pose);
void face_keys(obj_player& player);        // sets `move` by the keys, and turns the player that way
bool take_jump_press(obj_player& player);  // uses up a press of jump. False: there was none, or the player cannot jump

void scatter_pellets(const obj_player& player, bool down);  // fires three, in a fan
void scr_do_noisejetpack(obj_player& player);               // starts the jetpack at a jump in the air
