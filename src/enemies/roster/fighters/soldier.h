#pragma once
// Enemies with guns.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"

// Hides in a bush until it sees a player. Then it patrols, and fires three bullets at a time (state `charge`).
struct obj_soldier : obj_baddie {
  KIND(obj_soldier, obj_baddie)
  int bullet_count = 0;     // bullets that are left of this burst
  int attack_cooldown = 0;  // frames until the next burst

  void create() override;
  void run_state() override;
  void rage() override;

 private:
  void ambush();
  void patrol();
  void shoot();
  bool aim_at_player();  // turns to the player; false if it does not see one
};

// A gun that sprays bullets at players in its line of fire. Only bullets harm it, and it is back on the next visit.
struct obj_turret : Instance {
  KIND(obj_turret, Instance)
  TOUCHES(obj_shotgunbullet)
  enum { normal, charge } state = normal;  // watches; aims for half a second, and then fires
  int hp = 3;
  int invtime = 0;  // frames until a bullet harms it again

  void create() override;
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void destroyed() override;

 private:
  int alert_for_ = 0;  // frames since it saw the player and began to aim
  void state_turret_normal();
  void state_turret_charge();
  void fire_salvo(int frames_since_start);
};
