#pragma once
// The last fight, on the tower's roof, and a bot that wins it.

#include <functional>
#include <optional>
#include <string_view>

#include "tests/bosses/fighter.h"

// Plays all rounds. Each has another boss, and so the bot fights each in another manner.
class RoofFighter {
 public:
  static constexpr int longest_fight = 60 * 900;  // frames: a quarter of an hour

  explicit RoofFighter(Stage& stage) : stage_(stage) {}
  bool play_frame();                                    // false once the fight is won or lost
  void fight_until(const std::function<bool()>& done);  // ends before that if the fight does

 private:
  Stage& stage_;
  const Manners* manners_ = nullptr;  // those of this round
  std::optional<Fighter> bot_;        // a new one for each round
};

// The fight from its beginning
struct Roof : Stage {
  static constexpr std::string_view room = "boss_zerodizaz";
  static constexpr std::string_view ruins = "boss_zerodizazhub";  // the room below, into which the winner falls

  RoofFighter bot{*this};
  explicit Roof(int seed = 1) : Stage(room_named(room)) {
    chance.seed(seed);
  }
  void enter_again() {
    player().targetDoor = "A";
    go_to_room(room_named(room));
  }
};
