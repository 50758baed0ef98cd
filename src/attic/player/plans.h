#pragma once
// What the player remembers in older moves and forms, as `player/core/notes.h` does for today's: his own class has no
// fields for them.

#include "frame/thing.h"
#include "level/cycle/run/run.h"

struct obj_player;

// `older_notes()` makes the one instance when a move first needs it. It ends with the run.
struct OlderNotes : Instance, PartOfRun {
  KIND(OlderNotes, Instance)
  int frames_on_ball = 0;         // for which the player has run on it
  bool keeps_way = false;         // he falls out of mach 3, and cannot steer
  Ref<Thing> ratgrabbedID;        // the thing in the rat's mouth: junk, as the bite takes nothing else
  AnyRef ratpowerup;              // the enemy that the rat has eaten, whose shots it spits
  int ratshootbuffer = 0;         // frames until the rat can shoot again
  int costumercutscenetimer = 0;  // frames until a delivery goes on

  OlderNotes() { persistent = true; }
  void end_step() override;  // carries what is in the rat's mouth, and lets it go
  void draw() override {}
};
OlderNotes& older_notes();

bool take_junk_into_mouth(const obj_player& rider);  // junk that the rider touches; false: there is none
