#pragma once
// The player's style, by which he heated up the enemies in earlier editions.

#include "engine/world.h"

// Resets the style, and cools the enemies down, when a room begins with it.
struct obj_stylebar : Instance {
  KIND(obj_stylebar, Instance)
  void create() override;
};

// The two steps of the heat. Today's game takes neither: no style is counted any more.
void scr_heatup();    // makes enemies a step faster, and angry if the `stylethreshold` is 2 or more
void scr_heatdown();  // makes them a step slower, and calm if it is less
