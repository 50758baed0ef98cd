#pragma once
// Sound events: whatever sounds in the game is asked for here, by the path of an event.
//
//   sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
//
//   SoundEvent snd = sound_event_create_instance("event:/sfx/pep/mach");   one that is held
//   if (!sound_event_instance_is_playing(snd)) sound_event_instance_play(snd);
//   sound_event_instance_set_parameter(snd, "state", 2);
//   destroy_sounds({snd});                                                 its owner's last word
//
// Nothing starts at once: what was asked for during a frame starts in the sound layer's end step,
// all of it in step. An unset SoundEvent may be handed to everything: nothing happens.

#include <initializer_list>
#include <memory>
#include <string_view>

struct sound_event;
using SoundEvent = std::shared_ptr<sound_event>;

// ---- Held instances ----------------------------------------------------------------------------
SoundEvent sound_event_create_instance(std::string_view path);
void sound_event_instance_play(const SoundEvent& instance);  // played twice in a frame, it starts twice
void sound_event_instance_stop(const SoundEvent& instance, bool at_once = true);  // else it fades out
void sound_event_instance_release(const SoundEvent& instance);  // what it has started plays on
void destroy_sounds(std::initializer_list<SoundEvent> instances);  // stopped at once and released

bool sound_event_instance_is_playing(const SoundEvent& instance);  // asked for, sounding or paused
void sound_event_instance_set_3d_attributes(const SoundEvent& instance, double x, double y);
void sound_event_instance_set_paused(const SoundEvent& instance, bool paused);
bool sound_event_instance_get_paused(const SoundEvent& instance);
void sound_event_instance_set_timeline_pos(const SoundEvent& instance, double seconds);
double sound_event_instance_get_timeline_pos(const SoundEvent& instance);

// What a parameter does to the sound is a matter of the event. "state" can be read back.
void sound_event_instance_set_parameter(const SoundEvent& instance, std::string_view name, double value);
double sound_event_instance_get_parameter(const SoundEvent& instance, std::string_view name);

void scr_event_soundeffect(const SoundEvent& instance, double x, double y);  // placed and played

// ---- By path -----------------------------------------------------------------------------------
SoundEvent sound_event_one_shot(std::string_view path);  // released when it has ended
void sound_event_one_shot_3d(std::string_view path, double x, double y);
void scr_sound_multiple(std::string_view path, double x, double y);  // cuts off its last one of that path

void sound_event_instance_stop(std::string_view path, bool at_once = true);  // whoever started it
bool sound_event_instance_is_playing(std::string_view path);
double sound_event_get_length(std::string_view path);  // seconds, at least 1

// ---- All ---------------------------------------------------------------------------------------
void sound_event_instance_set_paused_all(bool paused);
// "musicmuffle", "pillarfade", "totem", "clones", "focus"
void sound_set_parameter(std::string_view name, double value);
