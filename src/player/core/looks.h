#pragma once
// Which pictures show the player, and who is played.

#include "engine/world.h"

struct obj_player;
struct obj_player1;

const obj_player1* who_plays();  // the first player, also while a pause has frozen him

void scr_switchvavevar();  // the first player becomes the rider
void scr_switchvavazuz();  // the first player is on foot again

// The pattern on the player's clothes. The parked second player has none.
Sprite pattern_of(const obj_player& player);
