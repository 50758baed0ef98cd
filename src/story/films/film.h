#pragma once
// What several films share

// Waits for a frame, by which it shortens the time that is left. Returns false once there was none left.
inline bool wait_on(int& frames) {
  if (frames == 0) return false;
  --frames;
  return true;
}

// Covers with black what a screen of another shape shows beside or above the film's picture.
void hide_margins();
