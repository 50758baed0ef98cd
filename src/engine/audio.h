#pragma once
// Voices: sounds that play.
//
//   audio::Voice voice = audio::start(sound, {.loop = true, .gain = 0.5});
//   audio::fade(voice, 0, 500);
//
// The engine mixes all voices itself and hands the system one stream. So loops are true to the
// sample, nothing clicks, and without a sound device all voices still advance and end (66).

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace audio {

// A sound by its name.
// 66. One without a file is silent: its voices have ended before they begin, and it is named once in
// the log.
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
Sound sound_named(std::string_view name);
const std::string& name(Sound sound);
bool has_file(Sound sound);
double length(Sound sound);  // seconds, 0 without a file
std::string note(Sound sound, std::string_view key);  // what its file says under a key: TITLE, LOOP
void set_folder(const std::filesystem::path& folder);  // where NAME.ogg lies

// 63. A handle whose voice has ended does nothing and reads "not playing". No handle is used again.
struct Voice {
  std::uint32_t number = 0, turn = 0;
  explicit operator bool() const { return turn != 0; }
  bool operator==(const Voice&) const = default;
};

enum Group { effects = 1, pillar = 2, music = 3 };  // 65. each with a gain of its own

// Where a voice sounds; a stereo file too. Loudness falls in a straight line from the near distance to
// the far one.
struct Emitter {
  double x = 0, y = 0;
  double near = 300, far = 700;
};

struct Start {  // 61.
  bool loop = false;
  double from = 0, to = 0;  // seconds: it ends at `to`, or goes on from there at `from`; 0: the sound's end
  double gain = 1, pitch = 1;
  double offset = 0;  // seconds
  bool rings = false;  // what its file holds behind `to` sounds on over the loop's beginning
  bool paused = false;
  int priority = 0;  // when voices run out, the oldest effect of the lowest priority gives way
  Group group = effects;
  std::optional<Emitter> emitter = {};  // flat without one
};
Voice start(Sound sound, const Start& how = {});

// 64. While one lives, time stands still for all voices: what is read, started, moved and stopped under
// it happens at one instant, to the sample. Tracks that must run in step are started under one.
class AtOnce {
 public:
  AtOnce();
  ~AtOnce();
  AtOnce(const AtOnce&) = delete;
};

// 61. One voice. A paused one counts as playing, one that fades out to its end too.
bool playing(Voice voice);
bool paused(Voice voice);
double position(Voice voice);
double gain(Voice voice);
Sound sound(Voice voice);
void stop(Voice voice, double fade_ms = 0);
void pause(Voice voice);
void resume(Voice voice);
void fade(Voice voice, double gain, double ms);
void set_pitch(Voice voice, double pitch);
void set_position(Voice voice, double seconds);  // also every frame: it never clicks
void set_loop(Voice voice, double from, double to);  // a voice before `from` plays up to it first
void move(Voice voice, const Emitter& emitter);

// 62. Every voice of a sound, whoever started it
bool playing(Sound sound);
void stop(Sound sound, double fade_ms = 0);
void pause(Sound sound);
void resume(Sound sound);
void fade(Sound sound, double gain, double ms);

// All
void stop_all();
void pause_all();
void resume_all();
void set_group_gain(Group group, double gain);
void set_master_gain(double gain);
void set_listener(double x, double y);

// Once a frame. Without `open`, the voices advance by these milliseconds; with it, by themselves.
void update(double ms);

// `open` plays on the system's device, now or as soon as there is one. `open_memory` renders instead.
void open();
void open_memory(int rate = 48000);
std::vector<float> render(double ms);  // stereo, interleaved; after `open_memory`
void close();                          // stops all

}  // namespace audio
