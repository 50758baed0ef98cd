#pragma once
// The clothes and the poses of the character who is played.

#include "engine/sprite.h"

struct obj_player;

// The pattern on the player's clothes. The parked second player has none.
Sprite pattern_of(const obj_player& player);

// A character of another folder, which adds him with `AddedRows` (frame/added_rows.h)
struct AddedCharacter {
  bool (*take_poses)(obj_player& player);  // with his clothes. Returns false if `player.character` is another one
};
