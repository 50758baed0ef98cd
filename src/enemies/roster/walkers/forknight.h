#pragma once

#include "enemies/framework/baddie.h"

// Carries its fork in front, which hurts players who touch it. An elite also winds up and dashes, for `ragedash`
// frames in all.
struct obj_forknight : obj_baddie {
  KIND(obj_forknight, obj_baddie)
  void run_state() override;
  void decide() override;
  void rage() override;

 private:
  bool winds_up() const;
  void dash_once_wound_up();
  void attack_possessed();  // with a ghost inside
};
