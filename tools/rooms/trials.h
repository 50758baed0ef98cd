#pragma once
// Finds out how else a line of a run could be played. Each trial runs in a copy of this process, so that the run itself
// stays where it is.

#include "tools/rooms/runs.h"

struct OtherWays {
  const char* held = nullptr;  // "right" or "left": holding it and run leads to the same exit
  std::string tight;           // the steps that fail if they come three frames late
};
OtherWays other_ways(const RunLine& line);  // from the present moment of the run
