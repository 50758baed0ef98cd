#pragma once

#include "enemies/framework/hurtboxes.h"

// Sleeps until somebody comes, and then runs away for ever, hopping and losing dynamite.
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

// Bounces off walls, and goes off where it lands.
struct obj_banditochicken_dynamite : Thing {
  KIND(obj_banditochicken_dynamite, Thing)
  int countdown = 120;  // only its look knows of this
  void create() override;
  void step() override;
  void destroyed() override;
};
