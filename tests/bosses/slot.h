#pragma once
// Helpers for what a fight leaves behind: in the save on disk, and in its room.

#include "frame/savesystem.h"
#include "sound/layer.h"
#include "tests/stage.h"

inline void wait_for_disk(Stage& s) {
  for (int frames = 0; frames < 30; ++frames) files::finish(), s.run(1);
}
inline void open_slot(Stage& s) {
  savesystem().load(1);
  wait_for_disk(s);
}

// Plays ten minutes without a key, and checks that neither instances nor sounds pile up.
inline void expect_nothing_gathers(Stage& s) {
  auto fewest = [&](int minutes) {  // the minimum ignores what comes and goes
    std::pair<int, std::size_t> instances_and_sounds{1000, 1000};
    for (int frames = minutes * 3600; frames > 0; --frames) {
      s.release().run(1);
      auto& [instances, sounds] = instances_and_sounds;
      instances = std::min(instances, count<Instance>());
      sounds = std::min(sounds, s.find<obj_soundlayer>().sounding());
    }
    return instances_and_sounds;
  };
  fewest(3);  // let everything appear that a fight keeps, like six tin cans
  const auto early = fewest(2);
  fewest(3);
  const auto late = fewest(2);
  EXPECT_LE(late.first, early.first + 5);
  EXPECT_LE(late.second, early.second + 2);
}
