#include "tools/rooms/hearing.h"

#include <map>
#include <numeric>
#include <set>

#include "engine/audio.h"
#include "global.h"
#include "sound/layer.h"
#include "sound/sound_event.h"

// ---- Loudness ----------------------------------------------------------------------------------

namespace {

constexpr int rate = 48000;            // samples a second
constexpr int window = rate * 2 / 5;  // samples: BS.1770 measures over 0.4 s

struct Filter {
  double b0, b1, b2, a1, a2, one = 0, two = 0;
  double filter(double in) {
    const double out = b0 * in + one;
    one = b1 * in - a1 * out + two;
    two = b2 * in - a2 * out;
    return out;
  }
};

// The filters of BS.1770: the effect of the head on a sound, then the ear's weakness for bass
struct Ear {
  Filter head{1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585};
  Filter bass{1, -2, 1, -1.99004745483398, 0.99007225036621};
  double hear(double in) { return std::pow(bass.filter(head.filter(in)), 2); }  // returns the strength
};

double mean(const std::vector<double>& strengths, std::size_t from = 0, std::size_t count = -1) {
  const auto begin = strengths.begin() + from, end = begin + std::min(count, strengths.size() - from);
  return begin == end ? 0 : std::accumulate(begin, end, 0.) / (end - begin);
}

std::vector<double> windows(const std::vector<double>& strengths, int step) {
  std::vector<double> means;
  for (std::size_t at = 0; at + window <= strengths.size(); at += step) means.push_back(mean(strengths, at, window));
  return means;
}

}  // namespace

std::vector<double> strength(const std::vector<float>& samples, int channels) {
  std::vector<double> strengths(samples.size() / channels);
  for (int channel = 0; channel < channels; ++channel) {
    Ear ear;
    for (std::size_t i = 0; i < strengths.size(); ++i) strengths[i] += ear.hear(samples[i * channels + channel]);
  }
  return strengths;
}

double decibels(double strength) { return 10 * std::log10(std::max(strength, 1e-12)) - 0.691; }

double loudness(const std::vector<double>& strengths) {
  constexpr double silence = -70, quieter_than_usual = 10;  // parts that BS.1770 leaves out, in LUFS
  std::vector<double> parts = windows(strengths, window / 4);
  std::erase_if(parts, [](double part) { return decibels(part) < silence; });
  const double usual = decibels(mean(parts));
  std::erase_if(parts, [&](double part) { return decibels(part) < usual - quieter_than_usual; });
  return decibels(mean(parts));
}

double share_on_top(const std::vector<double>& one, const std::vector<double>& other) {
  const std::vector<double> ours = windows(one, window), theirs = windows(other, window);
  const std::size_t count = std::min(ours.size(), theirs.size());
  int on_top = 0;
  for (std::size_t i = 0; i < count; ++i) on_top += ours[i] > theirs[i];
  return static_cast<double>(on_top) / std::max<std::size_t>(count, 1);
}

// ---- A run -------------------------------------------------------------------------------------

// Records the sound of each frame, after the sound layer has started it.
struct RunListener : Instance {
  KIND(RunListener, Instance)
  std::vector<float> heard;
  std::map<std::string, HeardSound> sounds;
  std::set<std::pair<std::uint32_t, std::uint32_t>> voices;

  RunListener() {
    persistent = true;
    visible = false;
  }
  void end_step() override {
    const int frames = 1 + take_held_frames();
    for (const SoundEvent& event : first<obj_soundlayer>()->sounds())
      if (event->group == audio::effects)
        for (audio::Voice voice : event->sound_instances)
          if (audio::playing(voice) && !audio::paused(voice)) note(*event, voice, frames);
    const std::vector<float> more = audio::render(frames * 1000. / 60);
    heard.insert(heard.end(), more.begin(), more.end());
  }
  void note(const sound_event& event, audio::Voice voice, int frames) {
    HeardSound& sound = sounds[audio::name(audio::sound(voice))];
    const audio::Emitter& at = event.emitter;
    const double away = std::hypot(at.x - view.x - view.width / 2, at.y - view.y - view.height / 2);
    const double near = event.placed ? std::clamp((at.far - away) / (at.far - at.near), 0., 1.) : 1;
    const bool is_new = voices.emplace(voice.number, voice.turn).second;
    if (is_new) ++sound.starts;
    sound.frames += frames;
    sound.strength += frames * std::pow(near * audio::gain(voice), 2);
  }
};
DEFINE_KIND(RunListener)

// How strong a sound is from close by, at the current volumes
static double strength_of(const std::string& name) {
  const audio::Sound sound = audio::sound_named(name);
  audio::stop_all();
  audio::render(10);  // until the other sounds have faded
  audio::start(sound);
  return mean(strength(audio::render(1000 * audio::length(sound)), 2));
}

// Each effect, with the strength that its recording has at the place where it sounded. The loudest comes first.
static std::vector<HeardSound> effects_heard_by(const RunListener& listener) {
  std::vector<HeardSound> sounds;
  for (auto [name, sound] : listener.sounds) {
    sound.name = name;
    sound.strength *= strength_of(name);
    sounds.push_back(sound);
  }
  std::ranges::sort(sounds, std::greater(), &HeardSound::strength);
  return sounds;
}

struct Recording {
  std::vector<double> strengths;
  std::vector<HeardSound> effects;
};

static Recording listen(const PlayedRun& run, double Options::*silenced) {
  audio::open_memory(rate);
  begin_run(run);
  global.*silenced = 0;
  Ref<RunListener> listener = make<RunListener>();
  for (const RunLine& line : run.lines)
    if (const Leg leg = play_line(line); !leg.fault.empty()) throw std::runtime_error(leg.fault);
  Recording recording{strength(listener->heard, 2), effects_heard_by(*listener)};
  audio::close();
  return recording;
}

HeardRun sound_of(const PlayedRun& run) {
  const Recording music = listen(run, &Options::option_sfx_volume);
  const Recording effects = listen(run, &Options::option_music_volume);
  return {.seconds = static_cast<double>(music.strengths.size()) / rate,
          .music = loudness(music.strengths),
          .effects = loudness(effects.strengths),
          .music_on_top = share_on_top(music.strengths, effects.strengths),
          .sounds = effects.effects};
}
