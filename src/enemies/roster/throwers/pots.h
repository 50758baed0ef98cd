#pragma once
// Kitchenware that throws cheese. It has no contact box, by which players strike other enemies.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"

// The fondue pot. It has its own rules for what touches it, and for the points that its death pays.
struct obj_cheeserobot : obj_baddie {
  KIND(obj_cheeserobot, obj_baddie)
  TOUCHES(obj_player, obj_baddie, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox)
  bool shot = false;  // despite the name: a player at mach 3 has killed it, which shakes the view harder

  void decide() override;
  void let_go() override;
  void touch(obj_player& player);
  void touch(obj_baddie& other);
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_swordhitbox&) { destroy(*this); }
  void destroyed() override;

 private:
  void be_dazed(const obj_player& by, int frames);
  void be_stomped(obj_player& player);
  void throw_back(obj_player& player);
  void be_thrown_up(obj_player& player);
  void be_broken(obj_player& player);
  void bounce_apart(obj_player& player);
};

// The pedal bin. It throws one cheese ball after the other, even if no player is near. Nothing harms it.
struct obj_invtrash : obj_baddie {
  KIND(obj_invtrash, obj_baddie)
  void create() override;
  void run_state() override;
  bool attacks(const obj_player&) const override { return false; }  // `run_state` throws
};
