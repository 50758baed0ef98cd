#pragma once
// Arms and legs of the copy, which stick out of a floor or a ceiling. No code uses them, but a room may place them.

#include "enemies/framework/baddie.h"

// Strikes a player who comes near, and from then on at regular times. Before that, nothing hurts it.
struct obj_fakepeplimb : obj_baddie {
  KIND(obj_fakepeplimb, obj_baddie)
  void create() override;
  void run_state() override;
  void decide() override { invincible = hidden; }

 protected:
  bool ceiling = false;  // hangs from the ceiling

 private:
  enum { lurks = states::crouch, strikes = states::punch };  // values of `state`
  bool hidden = true;     // no player has come near it yet
  int cooldown = 0;       // frames until it strikes again
  Ref<obj_hurtbox> blow;  // the hitbox, while it strikes

  void lurk();
  bool notices_player() const;
  void begin_blow();
  void end_blow();
};

// The same limb, hanging from the ceiling.
struct obj_fakepeplimb2 : obj_fakepeplimb {
  KIND(obj_fakepeplimb2, obj_fakepeplimb)
  obj_fakepeplimb2() { ceiling = true; }
};
