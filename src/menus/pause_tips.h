#pragma once
// The tip below the pause menu, which explains the player's form or weapon.

#include "presentation/hud/icon_text.h"

struct PauseTip {
  void choose_tip();  // when the menu opens
  void draw_tip(double fade) const;

 private:
  IconText transfotext;  // empty if the player needs no tip
  Point transfotext_size;
};

const char* pause_tip_key();  // of the tip's text; nullptr if there is none
