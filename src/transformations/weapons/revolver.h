#pragma once
// The revolver of the boss fights: `global.pistol` says that he has it. The player's step charges it.

#include "level/cycle/finds/pickup.h"
#include "transformations/weapons/lying.h"

void scr_pistolshoot(obj_player& player, int caller_state);  // a tap only while he is in that state

// The box in which the revolver lies
struct obj_pistolpickup : LyingWeapon {
  KIND(obj_pistolpickup, LyingWeapon)
  obj_pistolpickup();
  void touch(obj_player& player) override;
};

// Flies through walls and enemies. It breaks blocks, and asks every RevolverTarget on its way what a hit does.
struct obj_pistolbullet : Instance {
  KIND(obj_pistolbullet, Instance)
  double spd = 25;
  bool giant() const;
  int damage() const { return giant() ? 6 : 1; }

  void create() override;
  void step() override;
  void destroyed() override;
};

// What a kind is besides: `struct obj_targetguy : Thing, RevolverTarget`.
struct RevolverTarget {
  virtual bool stops(obj_pistolbullet& bullet) = 0;  // he is hit; false: it flies on

 protected:
  ~RevolverTarget() = default;
};

// ---- Ammunition --------------------------------------------------------------------------------

// From then on a grab in the air is a shot.
struct obj_bulletcollectible : Pickup {
  KIND(obj_bulletcollectible, Pickup)
  obj_bulletcollectible();
  void touched_by(obj_player& player) override;
};

// A bullet or, as spr_fuelHUD, a can of fuel. He keeps three of each, and spends none.
struct obj_ammocollect : Thing {
  KIND(obj_ammocollect, Thing)
  TOUCHES(obj_player)
  bool flash = true;
  obj_ammocollect();
  void create() override;
  void alarm(int) override;
  void step() override { scr_collide(); }
  void touch(obj_player& player);
  void draw() override;
};
