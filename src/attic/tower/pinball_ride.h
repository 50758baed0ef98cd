#pragma once
// The ride on the pinball machine, which takes the player from the first hub to its pub. See cutscene.h.

#include "attic/tower/hub_steps.h"

// The machine on which the player rides.
struct obj_superpinballmachine : Instance {
  KIND(obj_superpinballmachine, Instance)
  obj_superpinballmachine();
};

Steps pinball_ride();  // the whole scene, of which these are steps:
cutscene_step cutscene_superpinball_start();    // the players stop
cutscene_step cutscene_superpinball_middle();   // the machine slides to the left
cutscene_step cutscene_superpinball_middle2();  // the players bounce out of the room
cutscene_step cutscene_superpinball_middle3();  // the players bounce once more
cutscene_step cutscene_superpinball_middle4();  // waits until the players have fallen out of sight
cutscene_step cutscene_superpinball_middle5();  // the players fall straight down
cutscene_step cutscene_superpinball_end();      // the players are free, and the save knows of the ride
