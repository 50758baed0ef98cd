#pragma once
// Voices: sounds that play. A handle whose voice has ended does nothing and reads "not playing".
//
//   audio::Voice voice = audio::start(sound, {.loop = true, .gain = 0.5});
//   audio::fade(voice, 0, 500);
//
// Without a sound device, all voices still advance and end. A missing sound is silent and named
// once in the log.

#include <cstdint>
#include <functional>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace audio {

class Sound {
 public:
  constexpr Sound() = default;
  constexpr explicit Sound(int number) : number_(number) {}
  constexpr explicit operator bool() const { return number_ != 0; }
  constexpr bool operator==(const Sound&) const = default;
  constexpr int number() const { return number_; }

 private:
  int number_ = 0;
};
Sound sound_named(std::string_view name);  // also for one without a file yet: its voices are silent
const std::string& name(Sound sound);
bool has_file(Sound sound);
double length(Sound sound);  // seconds, 0 when unknown

struct Voice {
  std::uint32_t number = 0, turn = 0;
  bool operator==(const Voice&) const = default;
};

enum Group { effects = 1, pillar = 2, music = 3 };  // each with a gain of its own

// Where a voice sounds. Loudness falls in a straight line from the near distance to the far one.
struct Emitter {
  double x = 0, y = 0;
  double near = 300, far = 700;
};

struct Start {
  bool loop = false;
  double loop_from = 0, loop_to = 0;  // seconds; both 0: the whole sound. To the sample.
  double gain = 1, pitch = 1;
  double offset = 0;  // seconds
  bool paused = false;
  int priority = 0;  // the oldest voice of the lowest priority gives way when voices run out
  Group group = effects;
  const Emitter* emitter = nullptr;  // flat without one
};
Voice start(Sound sound, const Start& how = {});
// Voices started together run in step, to the sample.
struct Layered {
  Sound sound;
  Start how;
};
std::vector<Voice> start_together(std::span<const Layered> layers);

// One voice
void stop(Voice voice);
void pause(Voice voice);
void resume(Voice voice);
void fade(Voice voice, double gain, double ms);  // to 0: it plays on in silence until stopped
void set_pitch(Voice voice, double pitch);
void set_position(Voice voice, double seconds);
void set_loop(Voice voice, double from, double to);
void move(Voice voice, const Emitter& emitter);
bool playing(Voice voice);  // a paused one counts
bool paused(Voice voice);
double position(Voice voice);
double gain(Voice voice);
Sound sound(Voice voice);

// Every voice of a sound, whoever started it
void stop(Sound sound);
void pause(Sound sound);
void resume(Sound sound);
void fade(Sound sound, double gain, double ms);
bool playing(Sound sound);

// All
void stop_all();
void pause_all();
void resume_all();
void set_group_gain(Group group, double gain);
void set_listener(double x, double y);

// Once a frame: fades, ends, positions. The main loop calls it.
void update(double ms);

// `open` takes the system's device, or none; `open_memory` renders into memory instead.
void open();
void open_memory(int rate = 48000);
std::vector<float> render(double ms);  // stereo, interleaved; after `open_memory`
void close();

}  // namespace audio
