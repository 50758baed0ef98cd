#pragma once

#include <source_location>

#include "tests/enemies/hall.h"
#include "tests/stage.h"

// The player, in the hall or in a practice room, and whom he is to meet there.
struct Bout : Stage {
  obj_player1& he = player();
  Bout() : Stage(hall) { run(2); }
  explicit Bout(const char* room) : Stage(room_named(room)) { run(2); }

  template <class T>
  T& put(double beside) { return make<T>(he.x + beside, he.y); }

  // Gives the frames that it took. The test ends if it takes too long.
  int until(const std::function<bool()>& done, int most = 900,
            std::source_location asked = std::source_location::current()) {
    for (int frames = 0; frames <= most; ++frames, run(1))
      if (done()) return frames;
    throw std::runtime_error("waited in vain in line " + std::to_string(asked.line()));
  }

  // He taunts when it is about to hit him.
  void parry(const Instance& shot, std::source_location asked = std::source_location::current()) {
    until([&] { return box_distance(he, shot) < 20; }, 900, asked);
    tap(Key::taunt);
    until([&] { return he.state == states::parry; }, 10, asked);
  }
};
