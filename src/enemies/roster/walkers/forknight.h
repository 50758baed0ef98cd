#pragma once

#include "enemies/framework/baddie.h"

// Carries its fork in front, which hurts players who touch it. An elite also winds up and dashes, for `ragedash`
// frames in all.
struct obj_forknight : obj_baddie {
  KIND(obj_forknight, obj_baddie)
  void decide() override;
  void rage() override;
  void be_steered(obj_player& ghost) override;

 private:
  bool winds_up() const;
  void dash_once_wound_up();
};
