#pragma once
// Which pictures show the player, and who is played.

#include "engine/world.h"

struct obj_player;
struct obj_player1;

const obj_player1* who_plays();  // also while a pause has frozen him

void scr_switchvavevar();  // the first player rides the rat
void scr_switchvavazuz();  // and is on foot again

// The pattern that the player wears. A parked second player has none.
Sprite pattern_of(const obj_player& player);
