#pragma once

#include "level/objects/blows/bullet.h"

// A gun that sprays bullets at players in its line of fire. Only bullets harm it, and it is back on the next visit.
struct obj_turret : Instance {
  KIND(obj_turret, Instance)
  TOUCHES(obj_shotgunbullet)
  void create() override;
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void destroyed() override;

 private:
  enum { watches, attacks } state = watches;
  int alert_for = 0;  // frames since it saw the player and began to aim
  int hp = 3;
  int invtime = 0;  // frames until a bullet harms it again
  void state_turret_normal();               // one frame of `watches`
  void state_turret_charge();               // one frame of `attacks`: it aims for half a second, and then fires
  void fire_salvo(int frames_since_start);  // one frame of the shooting
};
