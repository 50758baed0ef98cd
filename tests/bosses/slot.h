#pragma once
// What a fight leaves behind: on disk, and in its room.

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

// Ten minutes in which nobody presses a key.
inline void expect_nothing_gathers(Stage& s) {
  auto fewest = [&](int minutes) {  // what is left behind never goes, whatever else comes and goes
    std::pair<int, std::size_t> instances_and_sounds{1000, 1000};
    for (int frames = minutes * 3600; frames > 0; --frames) {
      s.release().run(1);
      auto& [instances, sounds] = instances_and_sounds;
      instances = std::min(instances, count<Instance>());
      sounds = std::min(sounds, s.find<obj_soundlayer>().sounding());
    }
    return instances_and_sounds;
  };
  fewest(3);  // until all that a fight keeps has come, like six tin cans
  const auto early = fewest(2);
  fewest(3);
  const auto late = fewest(2);
  EXPECT_LE(late.first, early.first + 5);
  EXPECT_LE(late.second, early.second + 2);
}
