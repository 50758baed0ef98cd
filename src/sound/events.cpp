#include "sound/events.h"

#include <sstream>

#include "engine/numbers.h"
#include "engine/room.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "sound/event_table.h"
#include "sound/layer.h"
#include "sound/sound_event.h"

DEFINE_KIND(obj_soundlayer)

constexpr double frame_ms = 1000.0 / 60;

// ---- An event and its voices --------------------------------------------------------------------

TrackPart track_part(audio::Sound sound, int part) {
  std::istringstream note(audio::note(sound, part < 2 ? "LOOP" : "PART" + std::to_string(part)));
  TrackPart found;
  if (part >= 2) note >> found.enter;
  note >> found.from >> found.to;
  return found;
}

audio::Voice sound_event::begin(int nth, Begin how) {
  if (nth < 1 || nth > static_cast<int>(soundlist.size())) return {};
  audio::Sound sound = soundlist[nth - 1];
  audio::Start start{.loop = how.loop, .to = how.seconds, .pitch = how.pitch, .offset = how.offset,
                     .rings = rings, .paused = starts_paused, .priority = 10, .group = group};
  start.gain = how.fade_in ? 0 : gain * how.gain;
  if (how.loop || how.part) {
    TrackPart part = track_part(sound, how.part);
    start.from = part.from;
    start.to = part.to;
    start.offset = std::max(how.offset, part.enter);
  }
  if (starts_at) start.offset = starts_at;
  if (placed) start.emitter = emitter;
  audio::Voice voice = audio::start(sound, start);
  if (how.fade_in) audio::fade(voice, gain * how.gain, how.fade_in * frame_ms);
  if (voice) sound_instances.push_back(voice);
  return voice;
}

void sound_event::play() {
  if (restarts) silence();
  auto start = [this](int nth) {
    double spread = chance_of_sound.real(-pitch_vary, pitch_vary);
    begin(nth, {.loop = looping, .pitch = pitch + spread, .seconds = seconds});
  };
  int count = static_cast<int>(soundlist.size());
  if (!together) return start(chance_of_sound.whole(1, count));
  for (int nth = 1; nth <= count; ++nth) start(nth);
}

void sound_event::silence(int fade_frames) {
  for (audio::Voice voice : sound_instances) audio::stop(voice, fade_frames * frame_ms);
  sound_instances.clear();
}

bool sound_event::playing() const {
  const auto& voices = sound_instances;
  return std::any_of(voices.begin(), voices.end(), [](audio::Voice voice) { return audio::playing(voice); });
}
bool sound_event::queued() const {
  return std::find(global.sounds_to_play.begin(), global.sounds_to_play.end(), shared_from_this()) !=
         global.sounds_to_play.end();
}

// ---- Held instances -----------------------------------------------------------------------------

static bool lives(const SoundEvent& instance) { return instance && !instance->released; }

static std::string_view d_get_event_name(std::string_view path) {
  return path.starts_with("event:/") ? path.substr(7) : path;
}
static std::vector<audio::Sound> sounds_of(std::string_view path) {
  return d_get_soundlist(d_get_event_name(path));
}

SoundEvent sound_event_create_instance(std::string_view path) {
  std::string_view name = d_get_event_name(path);
  SoundEvent instance = make_behaviour(name);
  instance->name = name;
  instance->soundlist = d_get_soundlist(name);
  bool music = name.starts_with("music/") || name.starts_with("mod-music/") || name == "sfx/misc/Sound616" ||
               name == "sfx/misc/windloop" || name == "sfx/misc/pillarmusic";
  if (music) instance->group = audio::music;
  return instance;
}

void sound_event_instance_play(const SoundEvent& instance) {
  if (lives(instance) && obj_soundlayer::is_there()) global.sounds_to_play.push_back(instance);
}

void sound_event_instance_stop(const SoundEvent& instance, bool at_once) {
  if (!lives(instance)) return;
  std::erase(global.sounds_to_play, instance);
  instance->silence(at_once ? 0 : instance->fadeout);
  instance->starts_at = 0;
  instance->starts_paused = false;
  instance->t_state = -1;
  instance->stopped();
}

void sound_event_instance_release(const SoundEvent& instance) {
  if (instance) instance->released = true;
}

void destroy_sounds(std::initializer_list<SoundEvent> instances) {
  for (const SoundEvent& instance : instances) {
    sound_event_instance_stop(instance);
    sound_event_instance_release(instance);
  }
}

bool sound_event_instance_is_playing(const SoundEvent& instance) {
  return lives(instance) && (instance->playing() || instance->queued());
}

void sound_event_instance_set_3d_attributes(const SoundEvent& instance, double x, double y) {
  if (!lives(instance) || !instance->placed) return;
  audio::Emitter& emitter = instance->emitter;
  if (emitter.x == x && emitter.y == y) return;
  emitter.x = x;
  emitter.y = y;
  for (audio::Voice voice : instance->sound_instances) audio::move(voice, emitter);
}

void sound_event_instance_set_paused(const SoundEvent& instance, bool paused) {
  if (!lives(instance)) return;
  if (!paused) instance->starts_paused = false;
  for (audio::Voice voice : instance->sound_instances)
    if (paused)
      audio::pause(voice);
    else
      audio::resume(voice);
}

bool sound_event_instance_get_paused(const SoundEvent& instance) {
  if (!lives(instance)) return false;
  const auto& voices = instance->sound_instances;
  return std::any_of(voices.begin(), voices.end(), [](audio::Voice voice) { return audio::paused(voice); });
}

void sound_event_instance_set_timeline_pos(const SoundEvent& instance, double seconds) {
  if (!lives(instance)) return;
  if (instance->queued()) instance->starts_at = seconds;
  for (audio::Voice voice : instance->sound_instances) audio::set_position(voice, seconds);
}

double sound_event_instance_get_timeline_pos(const SoundEvent& instance) {
  if (!lives(instance)) return 0;
  for (audio::Voice voice : instance->sound_instances)
    if (audio::playing(voice)) return audio::position(voice);
  return instance->starts_at;
}

void sound_event_instance_set_parameter(const SoundEvent& instance, std::string_view name, double value) {
  if (!lives(instance)) return;
  if (name != "state") return instance->change_other(value);
  if (value != instance->state) instance->change_state(value);
  instance->state = instance->t_state = value;
}

double sound_event_instance_get_parameter(const SoundEvent& instance, std::string_view name) {
  return instance && name == "state" ? instance->state : 0;
}

void scr_event_soundeffect(const SoundEvent& instance, double x, double y) {
  sound_event_instance_set_3d_attributes(instance, x, y);
  sound_event_instance_play(instance);
}

// ---- By path ------------------------------------------------------------------------------------

SoundEvent sound_event_one_shot(std::string_view path) {
  SoundEvent instance = sound_event_create_instance(path);
  sound_event_instance_play(instance);
  return instance;
}

void sound_event_one_shot_3d(std::string_view path, double x, double y) {
  sound_event_instance_set_3d_attributes(sound_event_one_shot(path), x, y);
}

void scr_sound_multiple(std::string_view path, double x, double y) {
  SoundEvent& last = global.sound_map[std::string(path)];
  sound_event_instance_stop(last, false);
  last = sound_event_one_shot(path);
  sound_event_instance_set_3d_attributes(last, x, y);
}

void sound_event_instance_stop(std::string_view path, bool at_once) {
  constexpr int fade_frames = 90;
  for (audio::Sound sound : sounds_of(path)) audio::stop(sound, at_once ? 0 : fade_frames * frame_ms);
}

bool sound_event_instance_is_playing(std::string_view path) {
  auto sounds = sounds_of(path);
  return std::any_of(sounds.begin(), sounds.end(), [](audio::Sound sound) { return audio::playing(sound); });
}

double sound_event_get_length(std::string_view path) {
  double longest = 1;
  for (audio::Sound sound : sounds_of(path)) longest = std::max(longest, audio::length(sound));
  return longest;
}

// ---- All ----------------------------------------------------------------------------------------

void sound_event_instance_set_paused_all(bool paused) {
  if (paused)
    audio::pause_all();
  else
    audio::resume_all();
  for (const SoundEvent& waiting : global.sounds_to_play) {
    bool lasting = waiting->looping || waiting->group == audio::music;
    waiting->starts_paused = paused && lasting;
  }
}

void sound_set_parameter(std::string_view name, double value) {
  if (name == "musicmuffle") global.musicmuffle = value;
  if (name == "pillarfade") global.pillarfade = value;
  if (name == "totem") global.totemfade = value;
  if (name == "clones") global.clonemult = 1 - value;
  if (name == "focus") global.focus = value;
}

// ---- The layer ----------------------------------------------------------------------------------

void obj_soundlayer::create() {
  trace("Initializing sound layer: ");
  persistent = true;
  visible = false;
}

void obj_soundlayer::end_step() {
  upstairs.sound_players();
  audio::AtOnce at_once;  // sounds that were asked for in the same frame run in step
  audio::set_listener(view.x + view.width / 2, view.y + view.height / 2);
  mix();
  start_queued();
  step_playing();
}

void obj_soundlayer::mix() {
  global.pillarmult = Approach(global.pillarmult, global.pillarfade, 0.03);
  global.totemmult = Approach(global.totemmult, global.totemfade / 2, 0.05);
  double muffle = global.musicmuffle ? 0.15 : 1;
  double music = global.option_music_volume * muffle * (1 - global.totemmult);
  audio::set_master_gain(global.focus ? global.option_master_volume : 0);
  audio::set_group_gain(audio::effects, global.option_sfx_volume);
  audio::set_group_gain(audio::music, music * (1 - global.pillarmult));
  audio::set_group_gain(audio::pillar, music * global.pillarmult);
}

void obj_soundlayer::start_queued() {
  for (const SoundEvent& instance : std::exchange(global.sounds_to_play, {})) {
    if (instance->released) continue;
    if (instance->delay > 0) {
      --instance->delay;
      global.sounds_to_play.push_back(instance);
      continue;
    }
    std::erase_if(instance->sound_instances, [](audio::Voice voice) { return !audio::playing(voice); });
    instance->play();
    instance->starts_at = 0;
    instance->starts_paused = false;
    if (std::find(playing.begin(), playing.end(), instance) == playing.end()) playing.push_back(instance);
  }
}

// Drops events that have ended, which deletes those that no owner keeps.
void obj_soundlayer::step_playing() {
  std::erase_if(playing, [](const SoundEvent& instance) {
    if (sound_event_instance_get_paused(instance)) return false;
    bool more_will_follow = !instance->released && instance->step();
    return !more_will_follow && !instance->playing();
  });
}
