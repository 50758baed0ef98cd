#pragma once
// Plays on until something happens.

#include <functional>
#include <source_location>
#include <stdexcept>

#include "frame/texts.h"
#include "tests/stage.h"

inline constexpr int half_a_minute = 60 * 30;  // frames

// Returns how many frames that took. `before_each_frame` may count, or move the player. Fails the test if `happens`
// stays false for `at_most` frames.
inline int run_until(Stage& s, const std::function<bool()>& happens,
                     const std::function<void()>& before_each_frame = [] {}, int at_most = half_a_minute,
                     const std::source_location& here = std::source_location::current()) {
  int frames = 0;
  for (; !happens(); ++frames) {
    if (frames == at_most) throw std::runtime_error(concat("line ", int(here.line()), " waits in vain"));
    before_each_frame();
    s.run(1);
  }
  return frames;
}
