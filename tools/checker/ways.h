#pragma once
// The rules for ways: what the player must reach, and from where he must get out again.

#include <string>
#include <vector>

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

using Spots = std::vector<const Spot*>;

// The spots for which this holds
template <class Holds>
Spots only(Spots spots, Holds holds) {
  std::erase_if(spots, [&](const Spot* spot) { return !holds(*spot); });
  return spots;
}
Spots secret_portals(const Spots& spots);  // those that lead into a secret
Spots toppins_among(const Spots& spots);   // the boxes and houses that hold them

// Both add a fault for each way that is missing. They name its other end as `start_name` and `goal_name` say.
void must_reach(const Reach& reach, const Spots& spots, const std::string& start_name, Faults& faults);
void must_get_out(const Reach& reach, const Reach::Places& goal, const std::string& goal_name, Faults& faults);

// Searches a level's ways to the pillar, back home and on a lap, and measures them. `things`: all, in both phases.
void search_ways(const Level& level, const Spots& things, Reach& calm, Reach& escape, LevelFigures& figures,
                 Faults& faults);
