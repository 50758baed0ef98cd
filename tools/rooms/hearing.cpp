#include "tools/rooms/hearing.h"

#include <map>
#include <set>

#include "engine/audio.h"
#include "global.h"
#include "sound/layer.h"
#include "sound/sound_event.h"
#include "tools/rooms/loudness.h"

// How near a sound is to the middle of the view, from 0 to 1. One without a place is always near.
static double nearness_of(const sound_event& event) {
  if (!event.placed) return 1;
  const audio::Emitter& at = event.emitter;
  const double away = std::hypot(at.x - view.x - view.width / 2, at.y - view.y - view.height / 2);
  return std::clamp((at.far - away) / (at.far - at.near), 0., 1.);
}

// Records the sound of each frame, after the sound layer has started it.
struct RunListener : Instance {
  KIND(RunListener, Instance)
  std::vector<float> samples;
  std::map<std::string, HeardSound> effects;  // by name; their strength only counts volume and distance

  RunListener() {
    persistent = true;
    visible = false;
  }
  void end_step() override {
    const int frames = 1 + take_held_frames();  // the sound goes on in a hit-stop
    for (const SoundEvent& event : first<obj_soundlayer>()->sounds())
      if (event->group == audio::effects) note_voices(*event, frames);
    const std::vector<float> more = audio::render(frames * frame_ms);
    samples.insert(samples.end(), more.begin(), more.end());
  }

 private:
  void note_voices(const sound_event& event, int frames) {
    for (audio::Voice voice : event.sound_instances)
      if (audio::playing(voice) && !audio::paused(voice)) note(voice, nearness_of(event), frames);
  }
  void note(audio::Voice voice, double nearness, int frames) {
    HeardSound& effect = effects[audio::name(audio::sound(voice))];
    const bool is_new = heard.emplace(voice.number, voice.turn).second;
    if (is_new) ++effect.starts;
    effect.frames += frames;
    effect.strength += frames * std::pow(nearness * audio::gain(voice), 2);
  }

  std::set<std::pair<std::uint32_t, std::uint32_t>> heard;  // number and turn of each voice
};
DEFINE_KIND(RunListener)

// How strong a sound is from close by, at the current volumes
static double strength_of(const std::string& name) {
  const audio::Sound sound = audio::sound_named(name);
  constexpr double fade_ms = 10;  // until a stopped sound is silent
  audio::stop_all();
  audio::render(fade_ms);
  audio::start(sound);
  return mean(strength(audio::render(1000 * audio::length(sound)), stereo));
}

// Each effect, with its strength summed over the run. The one that is heard most comes first.
static std::vector<HeardSound> effects_heard_by(const RunListener& listener) {
  std::vector<HeardSound> sounds;
  for (auto [name, sound] : listener.effects) {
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

// Records the run with one of the volumes at 0.
static Recording record_without(double Options::*volume, const PlayedRun& run) {
  audio::open_memory(samples_a_second);
  begin_run(run);
  global.*volume = 0;
  Ref<RunListener> listener = make<RunListener>();
  for (const RunLine& line : run.lines) {
    const Leg leg = play_line(line);
    if (!leg.fault.empty()) throw std::runtime_error(leg.fault);
  }
  Recording recording{strength(listener->samples, stereo), effects_heard_by(*listener)};
  audio::close();
  return recording;
}

HeardRun listen_to(const PlayedRun& run) {
  const Recording music = record_without(&Options::option_sfx_volume, run);
  const Recording effects = record_without(&Options::option_music_volume, run);
  return {.seconds = static_cast<double>(music.strengths.size()) / samples_a_second,
          .music = loudness(music.strengths),
          .effects = loudness(effects.strengths),
          .music_on_top = share_on_top(music.strengths, effects.strengths),
          .sounds = effects.effects};
}
