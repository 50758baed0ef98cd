#pragma once
// The player's fields for moves and forms of earlier plans.

#include "frame/thing.h"
#include "level/cycle/run/run.h"

struct obj_player;

// Made by the first move that needs it. It ends with the run.
struct EarlierPlans : Instance, PartOfRun {
  KIND(EarlierPlans, Instance)
  int mach2 = 0;           // frames for which the player has run on a ball in this state
  bool keeps_way = false;  // he falls out of mach 3, and cannot steer
  AnyRef ratgrabbedID;     // the junk or the enemy in the rat's mouth
  AnyRef ratpowerup;       // the enemy that the rat has eaten, whose shots it spits
  int ratshootbuffer = 0;  // frames until the rat can shoot again
  int costumercutscenetimer = 0;  // frames until the next step of a delivery

  EarlierPlans() { persistent = true; }
  void end_step() override;
  void draw() override {}
};
EarlierPlans& earlier_plans();

bool take_junk_into_mouth(const obj_player& rider);  // junk that the rider touches; false: there is none
