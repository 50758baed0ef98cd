#pragma once

#include "enemies/framework/baddie.h"

// Hides in a bush until it sees a player. Then it patrols, and fires three bullets at a time (state `charge`). An elite
// also stabs players who are near.
struct obj_soldier : obj_baddie {
  KIND(obj_soldier, obj_baddie)
  void create() override;
  void run_state() override;
  void rage() override;

 private:
  enum Alarms { reload = own_alarm };
  int bullet_count = 0;     // bullets that are left of this burst
  int attack_cooldown = 0;  // frames until the next burst

  void ambush();
  void patrol();
  void shoot();
  void fire_bullet();
};
