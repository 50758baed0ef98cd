#pragma once
// Puts instances far from the view to sleep, so that a large room costs no more than a small one.

#include <vector>

#include "enemies/framework/baddie.h"

struct obj_cullingsystem : Instance {
  KIND(obj_cullingsystem, Instance)
  FIELDS(object_arr)
  std::vector<Kind*> object_arr;  // the kinds that it puts to sleep

  struct Culled {
    AnyRef ID;                 // what sleeps
    Box box;                   // its place, where it stays as long as it sleeps
    Ref<obj_baddie> baddieID;  // if `ID` is a contact box: its enemy, which sleeps with it
  };

  obj_cullingsystem();
  void step() override;

 private:
  static constexpr int offset = 200;  // pixels by which the view is widened: nothing within that sleeps
  std::vector<Culled> collectibles;   // those that sleep, from left to right: only those near the view are checked
  std::vector<Culled> cull_list;      // everything else that sleeps
  bool is_new = true;                 // this is the room's first frame, in which everything is awake
  void put_away(Instance& one);
};

// Called when the world goes on after a pause. Puts to sleep what waits in a hidden area, and the enemies that wait for
// a later wave of an arena, if anything has woken them. Despite its name, it has nothing to do with pizza time.
void scr_deactivate_escape();
