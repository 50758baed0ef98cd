#pragma once
// Voices: sounds that play.
//
//   audio::Voice voice = audio::start(sound, {.loop = true, .gain = 0.5});
//   audio::fade(voice, 0, 500);
//
// The engine mixes all voices itself and hands the system one stream. So loops are true to the
// sample, nothing clicks, and without a sound device all voices still advance and end.

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace audio {

// A sound by its name. A sound without a file is silent: its voices end before they begin, and the log names it once.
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
std::string note(Sound sound, std::string_view key);  // a comment in its file, by a key such as TITLE or LOOP
void set_folder(const std::filesystem::path& folder);  // of the files NAME.ogg

// A handle to a voice. Once the voice has ended, the handle has no effect. No handle is used twice.
struct Voice {
  std::uint32_t number = 0, turn = 0;  // its slot, and which of the slot's voices it is
  explicit operator bool() const { return turn != 0; }
  bool operator==(const Voice&) const = default;
};

enum Group { effects = 1, second_music = 2, music = 3 };  // each has its own gain: the two of music can cross-fade

// The place in the room from which a voice is heard. Up to the distance `near`, the voice has its full gain. From
// there, the gain sinks evenly, to silence at `far`. Stereo files are heard as one channel.
struct Emitter {
  double x = 0, y = 0;
  double near = 300, far = 700;
};

struct Start {
  bool loop = false;
  double from = 0, to = 0;  // seconds: the voice ends at `to`, or loops back to `from`; 0: the sound's end
  double gain = 1, pitch = 1;
  double offset = 0;  // where it begins, in seconds
  bool rings = false;  // what follows `to` in the file sounds on over the loop's beginning
  bool paused = false;
  int priority = 0;  // when voices run out, the oldest effect of the lowest priority gives way
  Group group = effects;
  std::optional<Emitter> emitter = {};  // without one, it is equally loud everywhere
};
Voice start(Sound sound, const Start& how = {});

// While an AtOnce exists, time stands still for all voices: whatever is read, started, moved or stopped
// happens at the same sample. Start tracks under one if they have to run in step.
class AtOnce {
 public:
  AtOnce();
  ~AtOnce();
  AtOnce(const AtOnce&) = delete;
};

// One voice. It counts as playing also while it is paused, and while it fades out.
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
void set_position(Voice voice, double seconds);  // may be called every frame: it never clicks
void set_loop(Voice voice, double from, double to);  // a voice before `from` plays up to it first
void move(Voice voice, const Emitter& emitter);

// All voices of a sound
bool playing(Sound sound);
void stop(Sound sound, double fade_ms = 0);
void pause(Sound sound);
void resume(Sound sound);
void fade(Sound sound, double gain, double ms);

// All voices
void stop_all();
void pause_all();
void resume_all();
void set_group_gain(Group group, double gain);
void set_master_gain(double gain);
void set_listener(double x, double y);

// Called once a frame. The voices advance by these milliseconds, or, after `open`, by themselves.
void update(double ms);

// `open` plays on the system's device, now or as soon as there is one. `open_memory` renders instead.
void open();
void open_memory(int rate = 48000);
std::vector<float> render(double ms);  // stereo, interleaved; after `open_memory`
void close();                          // stops all voices

}  // namespace audio
