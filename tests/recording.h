#pragma once

#include "engine/files.h"
#include "engine/replay.h"
#include "frame/savesystem.h"
#include "startup.h"
#include "tests/stage.h"

using KeysOfFrame = std::function<input::Snapshot(int frame)>;

// Plays a run through a room, and returns what can be compared of each frame: the places of all instances.
inline std::vector<std::vector<double>> places_of_run(const char* room, int frames, const KeysOfFrame& keys_in) {
  savesystem().ini_str = savesystem().ini_str_options = {};  // tips and prizes are given once per save
  start_game_in(room_named(room));
  std::vector<std::vector<double>> seen;
  for (int frame = 0; frame < frames; ++frame) {
    input::set(replay::next(keys_in(frame)));  // records these keys or, in a replay, gives the recorded ones
    run_frame();
    std::vector<double>& places = seen.emplace_back();
    for (const Instance& one : all(Instance::kind)) places.insert(places.end(), {one.x, one.y});
  }
  return seen;
}

// Ends a recording or a replay, and gives back the save folder that the replay has exchanged for its own.
struct Recorder {
  const files::Path own_saves = files::save_folder();
  ~Recorder() {
    replay::stop();
    files::set_save_folder(own_saves);
    take_held_frames();  // keeps this run's hit-stop out of the next test
  }
};

// Records a run through a room, replays it without keys, and compares every place in every frame. `at_the_end` checks
// that the run has met what it is about.
inline void expect_same_replay(const char* room, int frames, const KeysOfFrame& keys_in,
                               const std::function<void()>& at_the_end) {
  const Recorder recorder;
  const files::Path file = recorder.own_saves / "run.replay";
  std::filesystem::create_directories(recorder.own_saves);
  auto play = [&](const KeysOfFrame& keys) {
    std::vector<std::vector<double>> seen = places_of_run(room, frames, keys);
    at_the_end();
    seen.push_back({chance.real(0, 1)});  // the same only if both runs have drawn equally often
    empty_world();
    return seen;
  };
  replay::record(file);
  const auto recorded = play(keys_in);
  replay::play(file);
  const auto replayed = play([](int) { return input::Snapshot(); });
  const auto differs = std::mismatch(recorded.begin(), recorded.end(), replayed.begin()).first;
  EXPECT_TRUE(differs == recorded.end()) << "The replay differs since frame " << differs - recorded.begin();
}
