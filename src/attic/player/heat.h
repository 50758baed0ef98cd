#pragma once
// The player's style, by which he heated up the enemies in earlier editions.

#include "engine/world.h"

// Resets the style, and cools the enemies down, when a room begins with it.
struct obj_stylebar : Instance {
  KIND(obj_stylebar, Instance)
  void create() override;
};

// No code calls these two.
void scr_heatup();    // makes enemies a step faster, and angry from some style on
void scr_heatdown();  // takes that back
