#pragma once
// The character that is played, and his clothes.

#include "engine/world.h"

struct obj_player;
struct obj_player1;

// The first player, also while a pause has frozen him: `global.leader` is empty then.
const obj_player1* who_plays();
bool prankster_is_played();  // also while a pause or a loading screen has frozen him

void scr_switchvavevar();  // the first player becomes the rider
void scr_switchvavazuz();  // the first player is on foot again

// The pattern on the player's clothes. The parked second player has none.
Sprite pattern_of(const obj_player& player);

// A character of another folder, which adds him with `AddedRows` (frame/added_rows.h)
struct AddedCharacter {
  bool (*take_poses)(obj_player& player);  // with his clothes. Returns false if `player.character` is another one
};
