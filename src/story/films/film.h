#pragma once
// What several films share

// Counts down by one frame. Returns false if none was left: the waiting is over.
inline bool wait_on(int& frames) {
  if (frames == 0) return false;
  --frames;
  return true;
}

// Takes the players out of the game while a film runs.
void park_players();

// Covers with black what a screen of another shape shows beside or above the film's picture.
void hide_margins();
