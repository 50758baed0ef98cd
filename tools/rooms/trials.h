#pragma once
// Finds out whether a line of a run can be played in an easier way, and which of its steps need good timing. Each trial
// runs in a copy of this process, so that the run itself stays where it is.

#include <string>

#include "tools/rooms/run_files.h"

struct LineTrials {
  std::string held;   // "right" or "left" if this direction and the run key lead to the same exit; else empty
  std::string tight;  // the steps that fail if they come three frames late, each after a space
};
LineTrials try_line(const RunLine& line);  // from the present moment of the run
