#pragma once

#include "transformations/weapons/revolver.h"

// Stands in the way of the revolver's bullets, and falls to three.
struct obj_targetguy : Thing, RevolverTarget {
  KIND(obj_targetguy, Thing)
  int bullethit = 3;
  int flashbuffer = 0;  // frames for which it is white
  int bounce = 0;       // how often it has landed

  obj_targetguy();
  void create() override;
  void step() override;
  bool stops(obj_pistolbullet& bullet) override;
  void destroyed() override;
  void draw() override;
};
