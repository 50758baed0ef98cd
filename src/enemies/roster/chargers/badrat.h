#pragma once

#include "enemies/framework/baddie.h"
#include "player/moveset/taunt.h"

// Crouches, dashes at the player and skids to a stop, all in state `throw_`. Then it needs a rest.
struct obj_badrat : obj_baddie {
  KIND(obj_badrat, obj_baddie)
  TOUCHED_BY(obj_parryhitbox)
  void run_state() override;
  void decide() override;
  void touch(obj_parryhitbox& parry);

 private:
  int cooldown = 50;                                             // frames until it may lunge again
  enum Part { crouches, dashes, lands, skids } part = crouches;  // of its lunge
  void begin(Part next);
  void lunge();
  void crouch();
  void dash();
  void land();
  void race_ahead();
  void skid();
};
