#pragma once

#include "player/core/player.h"
#include "sound/held.h"

// A player on foot who holds taunt dances, faster and faster. Soon a music box drops in.
bool dances(const obj_player& player);
void dance_while_taunt_is_held(obj_player& player);  // called in every frame on foot

// The music box, which plays as long as the player dances.
struct obj_beatbox : Thing {
  KIND(obj_beatbox, Thing)
  void create() override;
  void step() override;

 private:
  HeldSound snd{"event:/sfx/misc/breakdancemusic"};
};
