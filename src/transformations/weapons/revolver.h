#pragma once
// The revolver of the boss fights. `global.pistol` says that the player has it, and his step charges it.

#include "level/cycle/finds/pickup.h"
#include "transformations/weapons/lying.h"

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
  bool giant() const;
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

// ---- Ammunition --------------------------------------------------------------------------------

// A bullet to pick up. With it, a press of slap in the air is a shot, not a grab.
struct obj_bulletcollectible : Pickup {
  KIND(obj_bulletcollectible, Pickup)
  obj_bulletcollectible();
  void touched_by(obj_player& player) override;
};

// A bullet or, with the sprite spr_fuelHUD, a can of fuel. The screen counts them, up to three of each. They have no
// other use.
struct obj_ammocollect : Thing {
  KIND(obj_ammocollect, Thing)
  TOUCHES(obj_player)
  enum Alarms { blinks };
  bool flash = true;  // shows white
  obj_ammocollect();
  void create() override;
  void alarm(int) override;
  void step() override { scr_collide(); }
  void touch(obj_player& player);
  void draw() override;
};
