#include "engine/pacer.h"

#include <algorithm>
#include <cmath>

// A step runs before the picture nearest to the time at which the step is due. Each step also pulls the next one a
// little towards the time of its picture. So near 60 Hz the two fall into step, and every picture gets exactly one.
int Pacer::take_steps(double seconds) {
  const double now = seconds * 60;
  note_picture(now);

  // A display of 55 Hz or less gets several steps for some pictures. Between 55 and 60 Hz, the game runs as slowly as
  // the display. A single late picture gets no more steps, as the usual gap counts.
  constexpr double gap_at_55_hz = 1.09;
  const int most = usual_gap_ < gap_at_55_hz ? 1 : static_cast<int>(std::ceil(usual_gap_));
  // More than half a gap before a step is due, the next picture is nearer to it than this one.
  const auto next_picture_is_nearer = [&] { return now < due_ - usual_gap_ / 2; };
  constexpr double pull = 0.04;  // share of the time between a step and its picture
  int steps = 0;
  while (steps < most && !next_picture_is_nearer()) {
    ++steps;
    due_ += 1 + (now - due_) * pull;
  }
  if (now > due_ + usual_gap_) due_ = now;  // a stall: lost time is dropped
  return steps;
}

void Pacer::note_picture(double now) {
  if (!last_picture_) {  // the first one counts as if it came in time
    last_picture_ = now - 1;
    due_ = now;
  }
  constexpr double longest_gap = 4;  // a longer one is a stall, and says little about the display
  constexpr double weight = 0.02;    // of one gap in the average
  const double gap = now - *last_picture_;
  usual_gap_ += (std::min(gap, longest_gap) - usual_gap_) * weight;
  last_picture_ = now;
}
