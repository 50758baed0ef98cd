#pragma once

#include "enemies/framework/baddie.h"

// Hangs at its height, winds itself up, and darts on until a wall. An elite one drops like a stone.
struct obj_ancho : obj_baddie {
  KIND(obj_ancho, obj_baddie)
  void decide() override;
  bool may_be_scared() const override { return state != states::charge; }
  void charge() override;
  bool may_rage() const override { return !important; }
  void start_rage(const obj_player& player) override;
  void rage() override;
};
