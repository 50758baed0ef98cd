#pragma once

#include "enemies/framework/baddie.h"

// Charges ever faster, through all that breaks, until a wall throws him back. He leaves his steed.
struct obj_weeniesquire : obj_baddie {
  KIND(obj_weeniesquire, obj_baddie)
  double chargespeed = 0;
  int chargebuffer = 0;  // frames until he may charge again

  void run_state() override;
  void decide() override;
  void leave_remains() override;

 private:
  void gallop();
};
