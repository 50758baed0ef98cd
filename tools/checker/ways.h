#pragma once
// The rules for ways: what the player must reach, and from where he must get out again.

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

using Spots = std::vector<const Spot*>;

template <class Wanted>
Spots only(Spots spots, Wanted wanted) {
  std::erase_if(spots, [&](const Spot* spot) { return !wanted(*spot); });
  return spots;
}
Spots secret_portals(const Spots& spots);  // those that lead into a secret
Spots toppins_among(const Spots& spots);   // the boxes and houses that hold them

void must_reach(const Reach& reach, const Spots& spots, const std::string& from, Faults& faults);
void must_get_out(const Reach& reach, const Reach::Places& goal, const std::string& to, Faults& faults);

// Searches a level's ways to the pillar, back home and on a lap, and measures them. `all`: its things, in both phases.
void search_ways(const Level& level, const Spots& all, Reach& calm, Reach& escape, LevelFigures& figures,
                 Faults& faults);
