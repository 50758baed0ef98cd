#pragma once
// Records a run through a room, and proves that its replay is the same:
//
//   expect_same_replay("golf", 1500, keys_in, [] { EXPECT_FALSE(exists<obj_golfhoop>()); });

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/files.h"
#include "engine/replay.h"
#include "frame/savesystem.h"
#include "startup.h"
#include "tests/stage.h"

using KeysOfFrame = std::function<input::Snapshot(int frame)>;
using Places = std::vector<double>;  // x and y of each instance in one frame

inline std::vector<Places> places_of_run(const char* room, int frames, const KeysOfFrame& keys_in) {
  savesystem().ini_str = savesystem().ini_str_options = {};  // tips and prizes are given once per save
  start_game_in(room_named(room));
  std::vector<Places> seen;
  for (int frame = 0; frame < frames; ++frame) {
    input::set(replay::next(keys_in(frame)));  // records these keys or, in a replay, gives the recorded ones
    run_frame();
    Places& places = seen.emplace_back();
    for (const Instance& one : all(Instance::kind)) places.insert(places.end(), {one.x, one.y});
  }
  return seen;
}

// Plays the run with these keys, and replays it without any. `at_the_end` checks that it has met what it is about.
inline void expect_same_replay(const char* room, int frames, const KeysOfFrame& keys_in,
                               const std::function<void()>& at_the_end) {
  const files::Path saves_of_test = files::save_folder(), file = saves_of_test / "run.replay";
  std::filesystem::create_directories(saves_of_test);
  auto play = [&](const KeysOfFrame& keys) {
    std::vector<Places> seen = places_of_run(room, frames, keys);
    at_the_end();
    seen.push_back({chance.real(0, 1)});  // the same only if both runs have drawn equally often
    empty_world();
    return seen;
  };
  replay::record(file);
  const auto recorded = play(keys_in);
  replay::play(file);
  const auto replayed = play([](int) { return input::Snapshot(); });
  replay::stop();
  files::set_save_folder(saves_of_test);  // the replay had one of its own
  take_held_frames();                     // keeps this run's hit-stop out of the next test
  const auto differs = std::mismatch(recorded.begin(), recorded.end(), replayed.begin()).first;
  EXPECT_TRUE(differs == recorded.end()) << "The replay differs since frame " << differs - recorded.begin();
}
