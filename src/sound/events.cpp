#include "sound/events.h"

#include <algorithm>

#include "frame/utilities.h"
#include "global.h"
#include "sound/event_table.h"
#include "sound/layer.h"
#include "sound/sound_event.h"

// ---- Held instances -----------------------------------------------------------------------------

static bool lives(const SoundEvent& instance) { return instance && !instance->released; }

// The name in the event table: "sfx/pep/jump" for "event:/sfx/pep/jump"
static std::string_view d_get_event_name(std::string_view path) {
  constexpr std::string_view prefix = "event:/";
  return path.starts_with(prefix) ? path.substr(prefix.size()) : path;
}
static std::vector<audio::Sound> sounds_of(std::string_view path) {
  return d_get_soundlist(d_get_event_name(path));
}

// Music that is listed among the effects
constexpr std::string_view music_effects[] = {"sfx/misc/Sound616", "sfx/misc/windloop", "sfx/misc/pillarmusic"};

static bool is_music(std::string_view name) {
  if (name.starts_with("music/") || name.starts_with("mod-music/")) return true;
  return std::ranges::find(music_effects, name) != std::end(music_effects);
}

SoundEvent sound_event_create_instance(std::string_view path) {
  std::string_view name = d_get_event_name(path);
  SoundEvent instance = make_behaviour(name);
  instance->name = name;
  instance->soundlist = d_get_soundlist(name);
  if (is_music(name)) instance->group = audio::music;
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
  instance->t_state = instance->no_state;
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
  for (audio::Voice voice : instance->sound_instances) {
    if (paused) audio::pause(voice);
    else audio::resume(voice);
  }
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
  if (name != "state") return instance->change_other(value);  // an event has one other at most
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
  if (paused) audio::pause_all();
  else audio::resume_all();
  for (const SoundEvent& waiting : global.sounds_to_play) {
    const bool lasts = waiting->looping || waiting->group == audio::music;
    waiting->starts_paused = paused && lasts;
  }
}

void sound_set_parameter(std::string_view name, double value) {
  if (name == "musicmuffle") global.musicmuffle = value;
  else if (name == "pillarfade") global.pillarfade = value;
  else if (name == "totem") global.totemfade = value;
  else if (name == "clones") global.clonemult = 1 - value;  // the more clones, the quieter each of them
  else if (name == "focus") global.focus = value;
  else complain("the sound has no parameter \"", name, "\"");
}
