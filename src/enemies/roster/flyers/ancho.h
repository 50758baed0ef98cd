#pragma once

#include "enemies/framework/baddie.h"

// Hangs in the air until it sees a player, winds up, and darts ahead until a wall stops it. An elite also drops down
// onto the ground.
struct obj_ancho : obj_baddie {
  KIND(obj_ancho, obj_baddie)
  void decide() override;
  bool may_be_scared() const override { return state != states::charge; }
  void charge() override;
  bool may_rage() const override { return !important; }  // an ancho from a spawner never attacks
  void start_rage(const obj_player& player) override;
  void rage() override;
};
