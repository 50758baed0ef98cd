#pragma once
// The treasure and the secrets of the level, as far as the player has found them. Shown beside the pause menu.

struct PauseFinds {
  bool treasurefound = false;
  int secretcount = 0;
  double treasurealpha = 0, secretalpha = 0;  // taken off their opacity: 0.5 for what only an earlier run has found

  void note_finds();  // when the menu opens
  void draw_finds(double fade) const;
};
