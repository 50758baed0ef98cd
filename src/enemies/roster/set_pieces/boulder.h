#pragma once

#include "enemies/framework/baddie.h"
#include "level/objects/hazards/pranks.h"

// A meatball that sleeps until the ground shakes. From then on it rolls, through everything that breaks.
struct obj_boulder : obj_baddie {
  KIND(obj_boulder, obj_baddie)
  TOUCHES(obj_noisedynamite)
  bool active = false;     // it has been woken
  double b_movespeed = 0;  // pixels a frame that it rolls

  void room_start() override;
  void run_state() override;
  void touch(obj_noisedynamite& dynamite);
  void destroyed() override { leave_remains(); }  // it pays nothing, and is back on the next visit
  double lowered() const override { return 0; }

 private:
  bool stuntouched = false;  // a player has run into it since it was stunned
  void sleep();
  void fall();
  void roll();
  void change_speed();
  void lie();
  void stop_flight();
  void choose_way();
};

// Brings a new boulder when its last one is gone, but never sooner than after 1000 frames.
struct obj_boulderspawner : Instance {
  KIND(obj_boulderspawner, Instance)
  FIELDS(cooldown)
  int cooldown = 0;  // frames until it may bring the next one
  void step() override;
  void draw() override {}

 private:
  Ref<obj_boulder> boulderID;  // the one that it has brought last
};
