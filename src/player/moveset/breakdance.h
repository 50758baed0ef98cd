#pragma once

#include "player/core/player.h"

constexpr int frames_until_dance = 10;  // for which taunt is held

void go_on_breakdancing(obj_player& player);  // called in every frame on foot

// The music box of the breakdance. It plays as long as the player dances.
struct obj_beatbox : Thing {
  KIND(obj_beatbox, Thing)
  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
};
