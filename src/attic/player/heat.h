#pragma once
// Heat: in earlier editions, enemies grew faster and angrier with the player's style. No style is counted any more.

#include "engine/world.h"

// Cools the enemies down, and resets the style, when a room begins with it.
struct obj_stylebar : Instance {
  KIND(obj_stylebar, Instance)
  void create() override;
};

void scr_heatup();    // makes enemies a step faster, and angry if the `stylethreshold` is 2 or more
void scr_heatdown();  // makes them a step slower, and calm if it is less
