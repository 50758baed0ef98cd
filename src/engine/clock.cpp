/*
 * Sums up holds until they are taken as whole frames; a set date goes before the local one.
 */
#include "engine/clock.h"

#include <ctime>

#include "engine/numbers.h"

Date FrameClock::today() const {
  if (set_date_) return *set_date_;
  const std::time_t now = std::time(nullptr);
  std::tm local{};
  localtime_r(&now, &local);
  return {local.tm_year + 1900, local.tm_mon + 1, local.tm_mday};
}

static double held_ms = 0;
void hold(double ms) { held_ms += ms; }
int take_held_frames() {
  // 50 ms give 3; the rest of a begun frame is dropped.
  const int frames = static_cast<int>(held_ms * 60 / 1000 + tolerance);
  held_ms = 0;
  return frames;
}
