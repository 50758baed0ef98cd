#include "engine/pacer.h"

#include <algorithm>
#include <cmath>
#include <utility>

// A step runs before the picture nearest to the time at which the step is due. Each time, the steps shift
// a little towards the pictures, so that near 60 Hz every picture gets exactly one.
int Pacer::steps(double seconds) {
  const double now = seconds * 60;
  if (last_ == 0) last_ = now - 1, due_ = now;
  const double gap = now - std::exchange(last_, now);
  usual_gap_ += (std::min(gap, 4.0) - usual_gap_) * 0.02;

  // A display that is slower than 60 Hz gets several steps a picture; a single late picture does not.
  const int most = usual_gap_ < 1.06 ? 1 : static_cast<int>(std::ceil(usual_gap_));
  int steps = 0;
  for (; steps < most && now >= due_ - usual_gap_ / 2; ++steps) due_ += 1 + (now - due_) * 0.04;
  if (now > due_ + usual_gap_) due_ = now;  // a stall: lost time is dropped
  return steps;
}
