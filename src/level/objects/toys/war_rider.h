#pragma once

#include "enemies/framework/baddie.h"

// The rider at war, with his rat as a missile. He fires once, and the recoil throws him out of the level.
struct obj_vavevar_war : Thing {
  KIND(obj_vavevar_war, Thing)
  obj_vavevar_war();
  void step() override;

 private:
  bool has_fired = false;
  void fire();
  void recoil();
};

// The rat in flight. It turns towards the nearest enemy, and kills it.
struct obj_vavevar_warmissile : Instance {
  KIND(obj_vavevar_warmissile, Instance)
  obj_vavevar_warmissile();
  void step() override;
  void destroyed() override;

 private:
  Ref<obj_baddie> baddieID;  // the target
  int frames = 0;            // since it was fired
  void turn_to_target();
  void drop_rat();
};
