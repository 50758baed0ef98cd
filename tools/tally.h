#pragma once

#include <algorithm>
#include <bit>
#include <cstdio>
#include <map>
#include <set>
#include <string>

#include "frame/added_rows.h"
#include "player/core/player.h"

// True for a state of the player that has a script, and to which something in a practice room leads.
inline bool can_be_practised(int state) {
  using namespace states;
  constexpr int out_of_reach[] = {
      titlescreen, actor, victory, gottreasure, policecar, portal, freefallprep, debugstate,  // scenes and rides
      timesup, gameover, ejected, backtohub,                                                  // the end of a level
      arenaintro, bossintro, supergrab, hit, thrown,                                          // bosses
      graffiti, hookshot, tackle,                                                             // single levels
      pummel, crouchslide,                                                                    // nothing begins these
  };
  const bool is_of_attic = std::ranges::count(AddedRows<StateRow>::all(), state, &StateRow::state) > 0;
  return has_script(state) && !is_of_attic && std::ranges::count(out_of_reach, state) == 0;
}

// What all visits of tools/wander have shown together
struct Tally {
  long frames = 0, faults = 0;
  std::map<std::string, long> seen;  // frames in each state, by its name
  std::set<std::string> rooms;       // in which the player has been
  unsigned long long sum = 0;        // of all his places and speeds

  void note_state(const obj_player& player) { ++seen[states::name(player.state)]; }
  void add_to_sum(double figure) {
    constexpr unsigned long long fnv_prime = 0x100000001b3;  // mixes the bits, as in the FNV hash
    const double without_minus_zero = figure + 0.0;
    sum = (std::rotl(sum, 7) ^ std::bit_cast<unsigned long long>(without_minus_zero)) * fnv_prime;
  }

  void print() const {
    std::printf("%ld frames in %zu rooms, %zu states:\n", frames, rooms.size(), seen.size());
    for (const auto& [name, times] : seen) std::printf("%10ld %s\n", times, name.c_str());
  }
  std::string missing_states() const {  // those that can be practised, and in which the player never was
    constexpr int last_state = states::lapghostwait;
    std::string missing;
    for (int state = 0; state <= last_state; ++state)
      if (can_be_practised(state) && !seen.contains(states::name(state))) missing += " " + states::name(state);
    return missing;
  }
};
