#pragma once
// Things that stop the revolver's bullets

#include "transformations/weapons/revolver.h"

// A thing that breaks after three bullets.
struct BulletCatcher : Thing, RevolverTarget {
  KIND(BulletCatcher, Thing)
  int bullethit = 3;    // damage that it can still take, in bullets
  int flashbuffer = 0;  // frames for which it still flashes white

  void step() override;
  bool take_bullet(obj_pistolbullet& bullet) override;
  void draw() override;
};

// A tin can on a stick. It falls into the yard from above the ceiling.
struct obj_targetguy : BulletCatcher {
  KIND(obj_targetguy, BulletCatcher)
  obj_targetguy();
  void create() override;
  void step() override;
  void destroyed() override;

 private:
  int bounce = 0;  // times that it has landed
};
