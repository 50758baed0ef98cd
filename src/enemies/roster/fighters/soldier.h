#pragma once
// Those with guns.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"

// Waits in his bush until he sees somebody. Then he patrols, and spits three bullets at a time: `charge`.
struct obj_soldier : obj_baddie {
  KIND(obj_soldier, obj_baddie)
  int bullet_count = 0;     // left of this burst
  int attack_cooldown = 0;  // frames until the next

  void create() override;
  void run_state() override;
  void rage() override;

 private:
  void ambush();
  void patrol();
  void shoot();
  bool takes_aim();
};

// Sprays whoever stands in its line. Only bullets harm it, and it is back at the next visit.
struct obj_turret : Instance {
  KIND(obj_turret, Instance)
  TOUCHES(obj_shotgunbullet)
  enum { watches, fires } state = watches;
  int hp = 3, invtime = 0;

  void create() override;
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void destroyed() override;

 private:
  int spell_ = 0;  // frames since it has seen him
  void state_turret_normal();
  void state_turret_charge();
};
