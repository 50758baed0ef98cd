#pragma once

#include "enemies/framework/baddie.h"

// Stands on guard until a player is level with it. Then it runs to and fro until it is hit.
struct obj_fencer : obj_baddie {
  KIND(obj_fencer, obj_baddie)
  static constexpr int lunges_after = 7;  // frame of its rage
  void decide() override;
  void charge() override;
  void rage() override;

 private:
  void start_charge();
};
