#pragma once
// The revolver of the boss fights. `global.pistol` says that the player has it, and his step charges it.

#include "transformations/weapons/lying_weapon.h"

// Fires a shot for the script of the state `from_state`. An uncharged shot goes off only if the player is still in that
// state, a charged one in any.
void scr_pistolshoot(obj_player& player, int from_state);

// The box in which the revolver lies
struct obj_pistolpickup : LyingWeapon {
  KIND(obj_pistolpickup, LyingWeapon)
  obj_pistolpickup();
  void touch(obj_player& player) override;
};

// A bullet of the revolver. It flies through walls and enemies, breaks blocks, and asks every RevolverTarget on its way
// what a hit does.
struct obj_pistolbullet : Instance {
  KIND(obj_pistolbullet, Instance)
  double spd = 25;  // pixels a frame
  bool giant() const;  // from a charged shot
  int damage() const { return giant() ? 6 : 1; }

  void create() override;
  void step() override;
  void destroyed() override;
};

// A second base for kinds that the revolver can hit: `struct obj_targetguy : Thing, RevolverTarget`.
struct RevolverTarget {
  virtual bool take_bullet(obj_pistolbullet& bullet) = 0;  // returns false if the bullet flies on

 protected:
  ~RevolverTarget() = default;
};
