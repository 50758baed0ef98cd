#pragma once
// Arms and legs of the copy, which stick out of a floor or a ceiling. No code uses them, but a room may place them.

#include "enemies/framework/baddie.h"

// Strikes a player who comes near, and cannot be hurt.
struct obj_fakepeplimb : obj_baddie {
  KIND(obj_fakepeplimb, obj_baddie)
  bool hidden = true;    // no player has come near it yet
  bool ceiling = false;  // hangs from the ceiling
  int cooldown = 0;      // frames until it strikes again

  void create() override;
  void run_state() override;
  void decide() override;

 private:
  void lurk();
  void strike();
  void settle_on_floor();
};
struct obj_fakepeplimb2 : obj_fakepeplimb {
  KIND(obj_fakepeplimb2, obj_fakepeplimb)
  obj_fakepeplimb2() { ceiling = true; }
};
