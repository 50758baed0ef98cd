#pragma once
// The tip below the pause menu, which explains the player's form or weapon.

#include "presentation/hud/tips.h"

struct PauseTip {
  TipText transfotext;  // without words if the player needs no tip
  void choose_tip();    // when the menu opens
  void draw_tip(double fade);
};

const char* pause_tip_key();  // the key of the tip's text; nullptr if no tip fits
