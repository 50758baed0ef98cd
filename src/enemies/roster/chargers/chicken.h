#pragma once

#include "enemies/framework/hurtboxes.h"

// Sleeps until a player comes near, and then runs away for ever, hopping and throwing dynamite.
struct obj_banditochicken : obj_baddie {
  KIND(obj_banditochicken, obj_baddie)
  bool activated = false;  // it has been woken once
  int bonebuffer = 100;    // steps until the next stick
  int jumping = 0;         // steps on the ground since the last hop

  void decide() override;
  void charge() override;

 private:
  void wake_up(const obj_player& player);
  void hop();
  void toss_dynamite();
};

// A stick of dynamite that bounces off walls, and explodes where it lands.
struct obj_banditochicken_dynamite : Thing {
  KIND(obj_banditochicken_dynamite, Thing)
  int countdown = 120;  // frames; near the end only its picture changes
  void create() override;
  void step() override;
  void destroyed() override;
};
