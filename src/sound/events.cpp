/*
 * Turns event paths into instances and passes the game's requests on to them. Playing an instance
 * only queues it; the sound layer starts it in its end step, so stopping also has to clear the
 * queue. Most calls on an instance first check that it is set and not released, and otherwise do
 * nothing. The calls that take a path to stop or query go straight to the audio engine with the
 * event's sounds and bypass the instances.
 */
#include "sound/events.h"

#include <algorithm>

#include "global.h"
#include "sound/event_table.h"
#include "sound/sound_event.h"

// ---- Paths --------------------------------------------------------------------------------------

// The name in the event table: "sfx/pep/jump" for "event:/sfx/pep/jump"
static std::string_view d_get_event_name(std::string_view path) {
  // The result is a view into the caller's text and must not outlive it. A path without the prefix
  // comes back unchanged, so both forms reach the same event.
  constexpr std::string_view prefix = "event:/";
  return path.starts_with(prefix) ? path.substr(prefix.size()) : path;
}
static std::vector<audio::Sound> sounds_of(std::string_view path) {
  return d_get_soundlist(d_get_event_name(path));
}

// Music that is listed among the effects
constexpr std::string_view music_effects[] = {"sfx/misc/Sound616", "sfx/misc/windloop", "sfx/misc/pillarmusic"};

// Expects a name without "event:/". The slash in the prefix matters, as it limits the match to the
// folder itself.
static bool is_music(std::string_view name) {
  if (name.starts_with("music/") || name.starts_with("mod-music/")) return true;
  return std::ranges::find(music_effects, name) != std::end(music_effects);
}

// ---- Held instances -----------------------------------------------------------------------------

static bool lives(const SoundEvent& instance) { return instance && !instance->released; }

SoundEvent sound_event_create_instance(std::string_view path) {
  std::string_view name = d_get_event_name(path);
  // The name picks the behaviour, and its name and sounds are filled in afterwards, so a behaviour
  // cannot use them in its constructor. Nothing is queued yet.
  SoundEvent instance = make_behaviour(name);
  instance->name = name;
  instance->soundlist = d_get_soundlist(name);
  if (is_music(name)) instance->group = audio::music;
  return instance;
}

void sound_event_instance_play(const SoundEvent& instance) {
  if (lives(instance)) instance->queue();
}

void sound_event_instance_stop(const SoundEvent& instance, bool at_once) {
  if (!lives(instance)) return;
  // An instance played twice in a frame can wait twice, and this removes all its entries.
  // Otherwise the layer would start it after the stop.
  std::erase(global.sounds_to_play, instance);
  instance->silence(at_once ? 0 : instance->fadeout);
  // Drops a position or pause meant for the next start, so a later play begins afresh. `state`
  // itself is kept and can still be read.
  instance->next_start = {};
  instance->t_state = instance->no_state;
  instance->stopped();
}

// Only sets a flag. The layer then skips a start that is still waiting, but keeps the instance
// until its voices have ended.
void sound_event_instance_release(const SoundEvent& instance) {
  if (instance) instance->released = true;
}

void destroy_sounds(std::initializer_list<SoundEvent> instances) {
  for (const SoundEvent& instance : instances) {
    // Stopping must come first, since a released instance ignores it. Unset entries are skipped by
    // both calls.
    sound_event_instance_stop(instance);
    sound_event_instance_release(instance);
  }
}

bool sound_event_instance_is_playing(const SoundEvent& instance) {
  // Counting queued starts lets an owner ask and play every frame without queuing a second start
  // before the first one sounds.
  return lives(instance) && (instance->playing() || instance->queued());
}

void sound_event_instance_set_3d_attributes(const SoundEvent& instance, double x, double y) {
  if (!lives(instance) || !instance->placed) return;
  audio::Emitter& emitter = instance->emitter;
  // An owner may call this every frame, so voices are moved only when the place has changed.
  if (emitter.x == x && emitter.y == y) return;
  emitter.x = x;
  emitter.y = y;
  for (audio::Voice voice : instance->sound_instances) audio::move(voice, emitter);
}

void sound_event_instance_set_paused(const SoundEvent& instance, bool paused) {
  if (!lives(instance)) return;
  // Also frees a waiting start that `sound_event_instance_set_paused_all` has held back; the layer
  // does not count down its delay while the flag is set.
  if (!paused) instance->next_start.paused = false;
  for (audio::Voice voice : instance->sound_instances) {
    if (paused) audio::pause(voice);
    else audio::resume(voice);
  }
}

bool sound_event_instance_get_paused(const SoundEvent& instance) {
  return lives(instance) && instance->paused();
}

void sound_event_instance_set_timeline_pos(const SoundEvent& instance, double seconds) {
  if (!lives(instance)) return;
  // An instance can be waiting and sounding at once. The waiting start keeps the position for
  // later, and the present voices jump now.
  if (instance->queued()) instance->next_start.position = seconds;
  for (audio::Voice voice : instance->sound_instances) audio::set_position(voice, seconds);
}

double sound_event_instance_get_timeline_pos(const SoundEvent& instance) {
  return lives(instance) ? instance->position() : 0;
}

void sound_event_instance_set_parameter(const SoundEvent& instance, std::string_view name, double value) {
  if (!lives(instance)) return;
  if (name != "state") return instance->change_other(value);  // an event has one other at most
  // `change_state` runs while `state` still holds the old value, so a behaviour can compare the
  // two. Setting the same value again does not call it.
  if (value != instance->state) instance->change_state(value);
  instance->state = instance->t_state = value;
}

double sound_event_instance_get_parameter(const SoundEvent& instance, std::string_view name) {
  // Checks only for an unset instance, so the last state can still be read after release.
  return instance && name == "state" ? instance->state : 0;
}

void scr_event_soundeffect(const SoundEvent& instance, double x, double y) {
  sound_event_instance_set_3d_attributes(instance, x, y);
  sound_event_instance_play(instance);
}

// ---- By path ------------------------------------------------------------------------------------

SoundEvent sound_event_one_shot(std::string_view path) {
  SoundEvent instance = sound_event_create_instance(path);
  instance->placed = false;
  sound_event_instance_play(instance);
  return instance;
}

void sound_event_one_shot_3d(std::string_view path, double x, double y) {
  scr_event_soundeffect(sound_event_create_instance(path), x, y);
}

void scr_sound_multiple(std::string_view path, double x, double y) {
  // The first use of a path creates an unset entry, which the stop ignores. The key is the path as
  // given, so forms with and without "event:/" are tracked apart.
  SoundEvent& last = global.sound_map[std::string(path)];
  sound_event_instance_stop(last, false);
  last = sound_event_create_instance(path);
  scr_event_soundeffect(last, x, y);
}

void sound_event_instance_stop(std::string_view path, bool at_once) {
  constexpr int fade_frames = 90;
  // Reaches voices by sound, so another event that shares the sound is affected too. Starts still
  // waiting in the queue are not removed.
  for (audio::Sound sound : sounds_of(path)) audio::stop(sound, at_once ? 0 : fade_frames * frame_ms);
}

bool sound_event_instance_is_playing(std::string_view path) {
  return std::ranges::any_of(sounds_of(path), [](audio::Sound sound) { return audio::playing(sound); });
}

double sound_event_get_length(std::string_view path) {
  // Starting from 1 sets the lower limit: sounds of 0.4 and 2.5 seconds give 2.5, and 0.4 alone
  // gives 1.
  double longest = 1;
  for (audio::Sound sound : sounds_of(path)) longest = std::max(longest, audio::length(sound));
  return longest;
}

// ---- All sounds ---------------------------------------------------------------------------------

void sound_event_instance_set_paused_all(bool paused) {
  if (paused) audio::pause_all();
  else audio::resume_all();
  for (const SoundEvent& waiting : global.sounds_to_play) {
    // Loops, music and delayed starts wait until the game resumes. A short effect without delay
    // may still start during the pause. With `paused` false the flag is cleared for all.
    const bool lasts = waiting->looping || waiting->group == audio::music;
    waiting->next_start.paused = paused && (lasts || waiting->delay > 0);
  }
}

// Stores targets, and the layer fades the pillar and totem values towards them. A totem of 1 aims
// at 0.5, reached from 0 in ten frames at 0.05 each.
void sound_set_parameter(Mix what, double value) {
  switch (what) {
    case Mix::musicmuffle: global.musicmuffle = value; break;
    case Mix::totem: global.totemfade = value; break;
    case Mix::pillarfade: global.pillarfade = value; break;
    case Mix::clones: global.clonemult = 1 - value; break;  // the more clones, the quieter each of them
    case Mix::focus: global.focus = value; break;
  }
}
