#pragma once
// The ride on the pinball machine, which takes the player from the first hub to its pub. See cutscene.h.

#include "attic/tower/hub_steps.h"

// The machine on which the player rides.
struct obj_superpinballmachine : Instance {
  KIND(obj_superpinballmachine, Instance)
  double movespeed = 3;  // pixels a frame, to the left
  obj_superpinballmachine();
};

Steps pinball_ride();  // the whole scene, which leads through four rooms

// The steps of this scene. The first three play in the machine's room, and the next two above the pub, where the
// players then land.
cutscene_step cutscene_superpinball_start();    // the players stop
cutscene_step cutscene_superpinball_middle();   // the machine slides to the left, and takes the players along
cutscene_step cutscene_superpinball_middle2();  // the players bounce on alone, until they have left the room
cutscene_step cutscene_superpinball_middle3();  // the players bounce once more
cutscene_step cutscene_superpinball_middle4();  // waits until the players have fallen out of sight
cutscene_step cutscene_superpinball_middle5();  // the players fall straight down
cutscene_step cutscene_superpinball_end();      // the players are free, and the save knows of the ride
