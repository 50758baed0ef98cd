#pragma once
// What is far from the view sleeps, so that large rooms cost what small ones cost.

#include "enemies/framework/baddie.h"

struct obj_cullingsystem : Instance {
  KIND(obj_cullingsystem, Instance)
  FIELDS(object_arr)
  std::vector<Kind*> object_arr;  // the kinds that it puts to sleep

  struct Culled {
    AnyRef ID;
    Box box;                   // where it fell asleep
    Ref<obj_baddie> baddieID;  // the enemy that sleeps with its contact box
  };
  std::vector<Culled> cull_list;
  std::vector<Culled> collectibles;  // from left to right: of their hundreds only those near the view are looked at
  int offset = 200;  // pixels around the view
  int frames = 2;    // until the first look; from then on it looks every frame

  obj_cullingsystem();
  void step() override;
};

// After a pause: puts back to sleep what a hidden area or an arena still holds back.
void scr_deactivate_escape();
