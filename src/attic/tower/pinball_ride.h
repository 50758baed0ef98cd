#pragma once
// The ride on the pinball machine, which takes the player from the first hub to its pub. See cutscene.h.

#include "attic/tower/hub_steps.h"

// The machine on which the player rides.
struct obj_superpinballmachine : Instance {
  KIND(obj_superpinballmachine, Instance)
  obj_superpinballmachine();
};

Steps pinball_ride();  // the whole scene, which leads through four rooms

// The steps in the first of these rooms, and the end
cutscene_step cutscene_superpinball_start();    // the players stop
cutscene_step cutscene_superpinball_middle();   // the machine slides to the left
cutscene_step cutscene_superpinball_middle2();  // the players bounce out of the room
cutscene_step cutscene_superpinball_end();      // the players are free, and the save knows of the ride
