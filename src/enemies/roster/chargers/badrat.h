#pragma once

#include "enemies/framework/baddie.h"
#include "player/moveset/taunt.h"

// Crouches, lunges, skids, and needs a rest. The state of that is `throw_`.
struct obj_badrat : obj_baddie {
  KIND(obj_badrat, obj_baddie)
  TOUCHED_BY(obj_parryhitbox)
  int cooldown = 50;  // frames until it may lunge; in the lunge, twice as many as that still lasts
  void run_state() override;
  void decide() override;
  void touch(obj_parryhitbox& parry);

 private:
  void lunge();
};
