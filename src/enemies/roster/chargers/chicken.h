#pragma once

#include "enemies/framework/hurtboxes.h"

// Sleeps until a player comes near. From then on it runs about, hops and throws dynamite.
struct obj_banditochicken : obj_baddie {
  KIND(obj_banditochicken, obj_baddie)
  static constexpr int frames_to_throw = 100;  // of its run, from one stick of dynamite to the next

  void decide() override;
  void charge() override;

 private:
  bool activated = false;            // has seen a player, and never sleeps again
  int bonebuffer = frames_to_throw;  // frames of its run until it throws the next stick of dynamite
  int jumping = 0;                   // frames of its run on the ground since the last hop
  void wake_up(const obj_player& player);
  void run_away();
  void hop();
  void toss_dynamite();
};

// A stick of dynamite that bounces off walls, and explodes where it lands.
struct obj_banditochicken_dynamite : Thing {
  KIND(obj_banditochicken_dynamite, Thing)
  int countdown = 120;  // frames. Near its end the stick looks about to explode, but only landing sets it off
  void create() override;
  void step() override;
  void destroyed() override;
};
