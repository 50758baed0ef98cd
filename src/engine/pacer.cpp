#include "engine/pacer.h"

#include <algorithm>
#include <cmath>

// A step runs before the picture nearest to the time at which the step is due. Each step also pulls the next one a
// little towards the time of its picture. So near 60 Hz the two fall into step, and every picture gets exactly one.
//
// Times are in steps, 1/60 s. A gap is the time between two pictures.
int Pacer::take_steps(double seconds) {
  const double now = seconds * 60;
  if (!last_) {
    last_ = now - 1;
    due_ = now;
  }
  const double gap = now - *last_;
  last_ = now;
  constexpr double longest_gap = 4, weight_of_gap = 0.02;  // in the average of the gaps
  usual_gap_ += (std::min(gap, longest_gap) - usual_gap_) * weight_of_gap;

  // A display that is slower than 60 Hz gets several steps a picture; a single late picture does not.
  constexpr double longest_gap_near_60_hz = 1.06;  // that of 57 Hz
  const int most = usual_gap_ < longest_gap_near_60_hz ? 1 : static_cast<int>(std::ceil(usual_gap_));
  constexpr double shift_to_picture = 0.04;  // share of the time between a step and its picture
  // More than half a gap before a step is due, the next picture is nearer to it than this one.
  const auto next_picture_is_nearer = [&] { return now < due_ - usual_gap_ / 2; };
  int steps = 0;
  while (steps < most && !next_picture_is_nearer()) {
    ++steps;
    due_ += 1 + (now - due_) * shift_to_picture;
  }
  if (now > due_ + usual_gap_) due_ = now;  // a stall: lost time is dropped
  return steps;
}
