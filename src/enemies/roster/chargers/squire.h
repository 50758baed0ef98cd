#pragma once

#include "enemies/framework/baddie.h"

// Charges ever faster, through all that breaks, until a wall throws him back. He leaves his steed.
struct obj_weeniesquire : obj_baddie {
  KIND(obj_weeniesquire, obj_baddie)
  double chargespeed = 0;
  int chargebuffer = 0;  // frames until he may charge again

  void create() override;
  void run_state() override;
  void decide() override;
  void leave_remains() override;

 private:
  void gallop();
};

// Of an earlier edition. His lance always hurts, he can be struck only while he is dazed, and he pays nothing.
struct obj_weeniesquireOLD : obj_baddie {
  KIND(obj_weeniesquireOLD, obj_baddie)
  bool charges = false;
  int chargebuffer = 0;

  void create() override;
  void run_state() override;
  void alarm(int which) override;
  void destroyed() override;

 private:
  void gallop();
  void lie_dazed(const obj_player& player);
};
