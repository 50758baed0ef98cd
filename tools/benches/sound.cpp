// Sound: what it costs the game, and what a track holds in memory.
#include <malloc.h>

#include <chrono>
#include <thread>

#include "engine/audio.h"
#include "engine/audio/sound_file.h"
#include "sound/layer.h"
#include "tests/tracks.h"
#include "tools/benches/bench.h"

namespace {

void the_layers_end_step(benchmark::State& state) {
  constexpr double seconds = 5;  // of each sound
  empty_world();
  Tracks tracks;
  tracks.add("sfx_misc_ufo sfx_enemies_homing", seconds);
  auto& layer = make<obj_soundlayer>();
  std::vector<SoundEvent> silent(140), sounding(60);
  for (SoundEvent& event : silent) event = sound_event_create_instance("event:/sfx/misc/ufo");
  for (SoundEvent& event : sounding) {
    event = sound_event_create_instance("event:/sfx/enemies/homing");
    sound_event_instance_play(event);
  }
  constexpr int moving = 30;  // of those that sound
  double x = 0;
  for (auto _ : state) {
    for (int i = 0; i < moving; ++i) sound_event_instance_set_3d_attributes(sounding[i], ++x, 0);
    layer.end_step();
  }
}
BENCHMARK(the_layers_end_step);

// Ten seconds in which a new sound begins in every frame, and new music in every second
void play_ten_seconds(obj_soundlayer& layer) {
  constexpr int second = 60, ten_seconds = 10 * second;  // frames
  const char* music[] = {"event:/music/hub", "event:/music/w1/entrance", "event:/music/pizzatime"};
  SoundEvent tune;
  for (int frame = 0; frame < ten_seconds; ++frame) {
    if (frame % second == 0) {
      destroy_sounds({tune});
      tune = sound_event_one_shot(music[frame / second % std::size(music)]);
    }
    sound_event_one_shot_3d(frame % 2 ? "event:/sfx/pep/jump" : "event:/sfx/pep/step", frame, 0);
    layer.end_step();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));  // the sound's own threads read meanwhile
  }
}

// How often the game's thread reads from sound files
double reads_during_play() {
  empty_world();
  Tracks tracks;
  constexpr double effect_seconds = 0.5, music_seconds = 20;
  tracks.add("sfx_misc_ufo sfx_pep_jump sfx_pep_step", effect_seconds);
  tracks.add("music_hub_1 music_hub_2 music_w1_entrance music_pizzatime_1", music_seconds);
  audio::open();
  std::this_thread::sleep_for(std::chrono::milliseconds(300));  // the loading screen gives the device as long to open
  auto& layer = make<obj_soundlayer>();
  const std::int64_t before = SoundReader::reads_here();
  play_ten_seconds(layer);
  audio::close();
  return static_cast<double>(SoundReader::reads_here() - before);
}

double kilobytes_of_a_track() {
  constexpr double ten_minutes = 600;  // seconds
  constexpr int chunk_frames = 4096;   // of sound
  Tracks tracks;
  tracks.add("music_long", ten_minutes);
  const auto held = [] { return static_cast<double>(mallinfo2().uordblks) / 1024; };
  const double before = held();
  SoundReader track(tracks.folder() / "music_long.ogg");
  std::vector<float> chunk(chunk_frames);
  for (std::int64_t frame = 0; frame < track.shape().frames; frame += chunk_frames)
    track.read(frame, chunk_frames, chunk.data());
  return held() - before;
}

const Figure sound_figures[] = {
    at_most(1, "% of a frame for the sound layer with 200 events, 60 of them sounding",
            [] { return percent_of_frame("the_layers_end_step"); }),
    count_at_most(0, "reads from sound files on the game's thread during play", reads_during_play),
    count_at_most(500, "KB that a track of ten minutes holds while it sounds", kilobytes_of_a_track),
};

}  // namespace
