#pragma once
// The shotgun is not a form: `shotgunAnim` says that the player carries it, and his usual moves fire it.

#include "level/cycle/run/run.h"
#include "transformations/weapons/lying.h"

struct obj_shotgunbullet;

void scr_shotgunshoot(obj_player& player);  // fires one shot the way the player faces

struct obj_shotgun : LyingWeapon {
  KIND(obj_shotgun, LyingWeapon)
  obj_shotgun();
  void room_start() override;
  void touch(obj_player& player) override;
};

// The blast of a shot. It strikes during the first four frames of its sprite.
struct obj_shotgunblast : Instance {
  KIND(obj_shotgunblast, Instance)
  Ref<obj_shotgunbullet> bulletID;
  void create() override;
  void step() override;
  void animation_end() override;
};

// The shotgun on the player's back
struct obj_shotgunback : Instance, PartOfRun {
  KIND(obj_shotgunback, Instance)
  obj_shotgunback();
  void end_step() override;
};
