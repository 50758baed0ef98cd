#pragma once
// Kitchenware that throws cheese. The contact box knows none of it, but for the old bin.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"

// The fondue pot. It has its own rules for whoever touches it, and its own price.
struct obj_cheeserobot : obj_baddie {
  KIND(obj_cheeserobot, obj_baddie)
  TOUCHES(obj_player, obj_baddie, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox)
  bool shot = false;  // killed at mach 3

  void decide() override;
  void let_go() override;
  void touch(obj_player& player);
  void touch(obj_baddie& other);
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_swordhitbox&) { destroy(*this); }
  void destroyed() override;

 private:
  void be_knocked(const obj_player& player, int frames);
  void be_stomped(obj_player& player);
  void be_run_into(obj_player& player);
  void bounce_apart(obj_player& player);
};

// The pedal bin lets out a cheese ball after the other, for nobody in particular. Nothing reaches it.
struct obj_invtrash : obj_baddie {
  KIND(obj_invtrash, obj_baddie)
  void create() override;
  void run_state() override;
  bool attacks(const obj_player&) const override { return false; }
};
