#pragma once
// The tower comes down, a storey at a time, before everybody who has lived in it.

#include "story/films/introprop.h"

struct obj_fallingtower : obj_introprop {
  KIND(obj_fallingtower, obj_introprop)
  int age = 0;  // in frames: it shakes for a while before it believes it
  void step() override;
  void draw() override;

 private:
  void storey_folds(int storey);
};

// Watches it, ducks, and is grey with dust when the last storey has gone.
struct obj_towerwatcher : obj_introprop {
  KIND(obj_towerwatcher, obj_introprop)
  Ref<obj_fallingtower> tower;
  double dust = 0;
  void step() override;
  void draw() override;
};

// What was in a storey, or its dust
struct obj_towerpiece : obj_introprop {
  KIND(obj_towerpiece, obj_introprop)
  double turn = 0, weight = 0.4;
  int lasts = 600;  // frames
  void step() override;
};
