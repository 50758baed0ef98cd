#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A mincer that releases a slime in every other attack. In the attacks between, it rams the player, or aims a gun that
// has nothing to shoot. Only a thrown enemy harms it.
struct obj_tankOLD : obj_baddie {
  KIND(obj_tankOLD, obj_baddie)
  TOUCHES(obj_player, obj_baddie)
  static constexpr int hatch_opens_on = 5;  // the frame of `spr_tank_spawnenemy` in which the slime comes out
  void run_state() override;
  Sprite stunned_look() const override;
  void touch(obj_player& player);
  void touch(obj_baddie& other);
  void destroyed() override;

 private:
  // The attacks
  static constexpr int winds_up = states::charge, rams = states::chase, aims = states::throw_;
  static constexpr int releases_one = states::wavestart;  // no enemy has this state otherwise
  bool releases_next = false;
  void attack_at_sight(const obj_player& player);
  void begin_attack(const obj_player& player);
  void wind_up();
  void ram();
  void aim();
  void release();
};
