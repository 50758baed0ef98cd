#pragma once

#include "enemies/framework/baddie.h"

// Charges at the player in state `punch`, faster and faster, through everything that breaks, until a wall throws it
// back. When it dies, its steed stays behind.
struct obj_weeniesquire : obj_baddie {
  KIND(obj_weeniesquire, obj_baddie)
  void run_state() override;
  void decide() override;
  void leave_remains() override;

 private:
  double chargespeed = 0;  // pixels a frame; it grows until the charge ends
  int chargebuffer = 0;    // frames until it may charge again
  void start_charge(const obj_player& player);
  void gallop();
};
