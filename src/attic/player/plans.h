#pragma once
// What the player remembers in moves and forms of earlier plans. His own class has no fields for them.

#include "frame/thing.h"
#include "level/cycle/run/run.h"

struct obj_player;

// Made by the first move that needs it. It ends with the run.
struct EarlierPlans : Instance, PartOfRun {
  KIND(EarlierPlans, Instance)
  int frames_on_ball = 0;  // for which the player has run on it
  bool keeps_way = false;  // he falls out of mach 3, and cannot steer
  AnyRef ratgrabbedID;     // the junk or the enemy in the rat's mouth
  AnyRef ratpowerup;       // the enemy that the rat has eaten, whose shots it spits
  int ratshootbuffer = 0;  // frames until the rat can shoot again
  int costumercutscenetimer = 0;  // frames until a delivery goes on

  EarlierPlans() { persistent = true; }
  void end_step() override;
  void draw() override {}
};
EarlierPlans& earlier_plans();

bool take_junk_into_mouth(const obj_player& rider);  // junk that the rider touches; false: there is none
