#pragma once
// What several films share

#include "engine/world.h"

// Counts a wait down by a frame. Returns false once it is over.
inline bool still_waits(int& frames) {
  if (frames == 0) return false;
  --frames;
  return true;
}

// Takes the players out of the game while a film runs.
void park_players();

// Covers with black what a screen of another shape shows beside or above the film's picture.
void hide_margins();
