#pragma once
// Puts instances far from the view to sleep, so that a large room costs no more than a small one.

#include "enemies/framework/baddie.h"

struct obj_cullingsystem : Instance {
  KIND(obj_cullingsystem, Instance)
  FIELDS(object_arr)
  std::vector<Kind*> object_arr;  // the kinds that it puts to sleep

  struct Culled {
    AnyRef ID;
    Box box;                   // where it fell asleep
    Ref<obj_baddie> baddieID;  // if `ID` is a contact box: its enemy, which sleeps with it
  };
  std::vector<Culled> collectibles;  // sorted from left to right, so that only those near the view are checked
  std::vector<Culled> cull_list;     // all others that sleep
  int offset = 200;                  // pixels by which the view is widened: nothing within that sleeps
  int frames_to_first_check = 2;     // from then on it checks every frame

  obj_cullingsystem();
  void step() override;

 private:
  void put_away(Instance& one);
};

// Called after a pause, which has woken everybody. Puts those back to sleep who wait in a hidden area, or for a later
// wave of an arena. Only the name speaks of the escape.
void scr_deactivate_escape();
