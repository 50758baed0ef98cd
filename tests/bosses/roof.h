#pragma once
// Who wins the last fight: a fighter who changes his manners with the rounds.

#include <optional>

#include "tests/bosses/fighter.h"

class RoofFighter {
 public:
  explicit RoofFighter(Stage& stage) : stage_(stage) {}
  bool fights();  // one frame; false once he has left the roof, up or down
  void fight_until(const std::function<bool()>& there);

 private:
  Stage& stage_;
  const Manners* manners_ = nullptr;
  std::optional<Fighter> chef_;
};
