#pragma once
// The shotgun is not a form: `shotgunAnim` says that the player carries it, and his usual moves fire it.

#include "frame/marks.h"
#include "transformations/weapons/lying_weapon.h"

struct obj_shotgunbullet;

void scr_shotgunshoot(obj_player& player);  // fires one shot the way the player faces

// The shotgun on the floor. Any grab takes it, once a run.
struct obj_shotgun : LyingWeapon {
  KIND(obj_shotgun, LyingWeapon)
  obj_shotgun();
  void room_start() override;
  void touch(obj_player& player) override;
};

// The blast of a shot. It strikes during the first four pictures of its sprite.
struct obj_shotgunblast : Instance {
  KIND(obj_shotgunblast, Instance)
  void create() override;
  void aim(Sprite look, double facing);
  void step() override;
  void animation_end() override;

 private:
  Ref<obj_shotgunbullet> bulletID;  // strikes in its place, unseen
};

// The shotgun on the player's back
struct obj_shotgunback : Instance, PartOfRun {
  KIND(obj_shotgunback, Instance)
  obj_shotgunback();
  void end_step() override;
};
