#pragma once

#include <bit>
#include <cstdio>
#include <map>
#include <set>
#include <string>

#include "player/core/dispatch.h"
#include "tools/openings.h"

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
  // The states that a script has, that the practice rooms lead to, and in which the player never was
  std::string missing_states() const {
    constexpr int last_state = states::lapghostwait;
    std::string missing;
    for (int state = 0; state <= last_state; ++state)
      if (has_script(state) && !seen.contains(states::name(state)) && !is_out_of_reach(state))
        missing += " " + states::name(state);
    return missing;
  }
};
