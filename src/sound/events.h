#pragma once
// Sound events: the game asks for its sounds here, by the path of an event.
//
//   sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
//
//   SoundEvent snd = sound_event_create_instance("event:/sfx/pep/mach");   one that its owner keeps
//   if (!sound_event_instance_is_playing(snd)) sound_event_instance_play(snd);
//   sound_event_instance_set_parameter(snd, "state", 2);
//   destroy_sounds({snd});                                                 when its owner goes
//
// All sounds that are asked for during a frame start together, in the sound layer's end step. Calls with
// an unset SoundEvent have no effect.

#include <initializer_list>
#include <memory>
#include <string_view>

struct sound_event;
using SoundEvent = std::shared_ptr<sound_event>;

// ---- Held instances ----------------------------------------------------------------------------
SoundEvent sound_event_create_instance(std::string_view path);
void sound_event_instance_play(const SoundEvent& instance);  // played twice in a frame, it starts twice
void sound_event_instance_stop(const SoundEvent& instance, bool at_once = true);  // false: it fades out
void sound_event_instance_release(const SoundEvent& instance);  // what it has started plays on
void destroy_sounds(std::initializer_list<SoundEvent> instances);  // stopped at once and released

bool sound_event_instance_is_playing(const SoundEvent& instance);  // asked for, sounding or paused
void sound_event_instance_set_3d_attributes(const SoundEvent& instance, double x, double y);
void sound_event_instance_set_paused(const SoundEvent& instance, bool paused);
bool sound_event_instance_get_paused(const SoundEvent& instance);
void sound_event_instance_set_timeline_pos(const SoundEvent& instance, double seconds);
double sound_event_instance_get_timeline_pos(const SoundEvent& instance);

// Each event decides what its parameters do. Only "state" can be read back.
void sound_event_instance_set_parameter(const SoundEvent& instance, std::string_view name, double value);
double sound_event_instance_get_parameter(const SoundEvent& instance, std::string_view name);

void scr_event_soundeffect(const SoundEvent& instance, double x, double y);  // plays it at this place

// ---- By path -----------------------------------------------------------------------------------
SoundEvent sound_event_one_shot(std::string_view path);  // plays it once, equally loud everywhere
void sound_event_one_shot_3d(std::string_view path, double x, double y);
void scr_sound_multiple(std::string_view path, double x, double y);  // the same; fades out what it has played before

void sound_event_instance_stop(std::string_view path, bool at_once = true);  // stops all of this path
bool sound_event_instance_is_playing(std::string_view path);
double sound_event_get_length(std::string_view path);  // seconds, at least 1

// ---- All sounds --------------------------------------------------------------------------------
void sound_event_instance_set_paused_all(bool paused);
enum class Mix {
  musicmuffle,  // 1 makes the music much quieter
  totem,        // makes the music quieter: 0 not at all, 1 by half, 2 silent
  pillarfade,   // 1 fades over to the music of the pillar
  clones,       // makes the sounds of the copy's clones quieter: 0 not at all, 1 silent
  focus,        // 0 silences the game
};
void sound_set_parameter(Mix what, double value);
