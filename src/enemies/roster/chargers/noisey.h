#pragma once

#include "enemies/framework/baddie.h"

// Clockwork teeth that bite whom they walk into. Others let them loose, mostly from above: until it has landed
// once, nothing touches it.
struct obj_noisey : obj_baddie {
  KIND(obj_noisey, obj_baddie)
  FIELDS(state, bounce, x_to, y_to)
  bool bounce = false;        // its next landing dazes it
  double x_to = 0, y_to = 0;  // while it floats: down to this height, across to there, and up and away

  void create() override;
  void run_state() override;
  void decide() override;
  bool may_be_scared() const override { return state != states::float_; }

 private:
  enum { descends, crosses, leaves } dir_ = descends;
  double float_hsp_ = 0, float_vsp_ = 4;
  void scr_noisey_float();
};
