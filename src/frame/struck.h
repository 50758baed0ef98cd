#pragma once

// A blow that a player or an enemy has taken: first it holds him in place, then it throws him.
struct Struck {
  int hitLag = 25;                // frames for which it still holds him
  double hitX = 0, hitY = 0;      // the place where it holds him
  double hithsp = 0, hitvsp = 0;  // the speeds with which it throws him
};
