#pragma once
// A bot that wins the last fight: it changes its manners with each round.

#include <functional>
#include <optional>

#include "tests/bosses/fighter.h"

class RoofFighter {
 public:
  explicit RoofFighter(Stage& stage) : stage_(stage) {}
  bool play_frame();  // false once the player has left the roof, up or down
  void fight_until(const std::function<bool()>& done);

 private:
  Stage& stage_;
  const Manners* manners_ = nullptr;
  std::optional<Fighter> bot_;
};

// The last fight from its beginning, with a bot for the player
struct Roof : Stage {
  RoofFighter bot{*this};
  explicit Roof(int seed = 1) : Stage(room_named("boss_zerodizaz")) {
    chance.seed(seed);
    chance_of_looks.seed(seed);
  }
};
