#pragma once
// Interrupts a fight by the pause menu, and checks that a long one gathers neither things nor sounds.

#include <limits>
#include <string>
#include <vector>

#include "bosses/fight/boss.h"
#include "global.h"
#include "sound/layer.h"
#include "tests/stage.h"

enum Pauses { without_pauses, with_pauses };

// Runs one frame of a fight in which each second begins with a pause of twenty frames: the start key opens the pause in
// the first of them, and closes it in the last.
inline void run_with_pauses(Stage& s, int frame) {
  constexpr int last_of_pause = 19;
  const int in_second = frame % 60;
  const bool presses_start = in_second == 0 || in_second == last_of_pause;
  if (in_second > last_of_pause) s.run(1);
  else s.play(presses_start ? "start" : "none");
}

// Describes the fight after each frame outside a pause, until there are so many descriptions. One that equals the last
// one does not count.
inline std::vector<std::string> watch_fight(Stage& s, Pauses pauses, std::size_t how_many,
                                            std::string (*describe)(Stage&)) {
  std::vector<std::string> seen;
  for (int frames = 0; seen.size() < how_many; ++frames) {
    if (pauses == with_pauses) run_with_pauses(s, frames);
    else s.run(1);
    if (global.pause || !exists<Boss>()) continue;
    std::string now = describe(s);
    if (seen.empty() || seen.back() != now) seen.push_back(std::move(now));
  }
  return seen;
}

// The third entry of the menu restarts the fight, and the last one leaves it. Both wait until the player stands.
inline void restart_fight(Stage& s) { s.play("start none*5 down none down none jump none*40 none?normal"); }
inline void exit_fight(Stage& s) { s.play("start none*5 up none jump none*40 none?normal"); }

// The fewest instances and sounds in a frame of some minutes. What comes and goes is not among them.
struct Crowd {
  int instances = std::numeric_limits<int>::max();
  std::size_t sounds = std::numeric_limits<std::size_t>::max();
};
inline Crowd smallest_crowd(Stage& s, int frames) {
  Crowd smallest;
  for (int frame = 0; frame < frames; ++frame) {
    s.run(1);
    smallest.instances = std::min(smallest.instances, count<Instance>());
    smallest.sounds = std::min(smallest.sounds, s.find<obj_soundlayer>().sounds().size());
  }
  return smallest;
}

// Plays ten minutes without a key.
inline void expect_nothing_gathers(Stage& s) {
  constexpr int minute = 60 * 60;  // frames
  s.release().run(3 * minute);     // let everything appear that a fight keeps, like six tin cans
  const Crowd early = smallest_crowd(s, 2 * minute);
  s.run(3 * minute);
  const Crowd late = smallest_crowd(s, 2 * minute);
  constexpr int few_instances = 5, few_sounds = 2;
  EXPECT_LE(late.instances, early.instances + few_instances);
  EXPECT_LE(late.sounds, early.sounds + few_sounds);
}
