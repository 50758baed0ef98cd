#pragma once

#include "transformations/weapons/revolver.h"

// Stands in the way of the revolver's bullets, and falls to three.
struct BulletCatcher : Thing, RevolverTarget {
  KIND(BulletCatcher, Thing)
  int bullethit = 3;
  int flashbuffer = 0;  // frames for which it is white

  void step() override;
  bool stops(obj_pistolbullet& bullet) override;
  void draw() override;
};

// A tin can on a stick, dropped in through the ceiling
struct obj_targetguy : BulletCatcher {
  KIND(obj_targetguy, BulletCatcher)
  int bounce = 0;  // how often it has landed

  obj_targetguy();
  void create() override;
  void step() override;
  void destroyed() override;
};
