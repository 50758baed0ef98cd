#pragma once

#include "enemies/framework/baddie.h"

// Hangs at its roost, flies after a player who passes below, kicks him into a roll, and flies home. Walls stop it only
// while it is stunned.
struct obj_pepbat : obj_baddie {
  KIND(obj_pepbat, obj_baddie)
  static constexpr int roosts = states::idle, swoops = states::walk, goes_home = states::turn;

  void create() override;
  void run_state() override;
  bool attacks(const obj_player&) const override { return !hit; }
  void let_go() override;  // kicks, in the middle of the animation
  void end_step() override;

 private:
  bool hit = false;     // flies home, because it has kicked a player or was struck
  int sfxcooldown = 0;  // frames until its wings can be heard again
  void roost(const obj_player& player);
  void swoop(const obj_player& player);
  void go_home();
  void sound_wings();
};
