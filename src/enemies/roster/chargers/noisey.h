#pragma once

#include "enemies/framework/baddie.h"

// Clockwork teeth that walk about and bite players. Others let them loose, mostly from above. Nothing touches them
// until they have landed.
struct obj_noisey : obj_baddie {
  KIND(obj_noisey, obj_baddie)
  FIELDS(state, bounce, x_to, y_to)
  bool bounce = false;        // its next landing dazes it
  double x_to = 0, y_to = 0;  // in state `float_` it sinks to `y_to`, crosses to `x_to`, and rises again

  void create() override;
  void run_state() override;
  void decide() override;
  bool may_be_scared() const override { return state != states::float_; }

 private:
  enum { descends, crosses, leaves } flight = descends;
  double float_hsp = 0, float_vsp = 4;  // pixels a frame while it crosses
  void land();
  void scr_noisey_float();
};
