#include "sound/events.h"

struct sound_event {
  double state = -1;
};

SoundEvent sound_event_create_instance(std::string_view) { return std::make_shared<sound_event>(); }
void sound_event_instance_play(const SoundEvent&) {}
void sound_event_instance_stop(const SoundEvent&, bool) {}
void sound_event_instance_release(const SoundEvent&) {}
void destroy_sounds(std::initializer_list<SoundEvent>) {}

bool sound_event_instance_is_playing(const SoundEvent&) { return false; }
void sound_event_instance_set_3d_attributes(const SoundEvent&, double, double) {}
void sound_event_instance_set_paused(const SoundEvent&, bool) {}
bool sound_event_instance_get_paused(const SoundEvent&) { return false; }
void sound_event_instance_set_timeline_pos(const SoundEvent&, double) {}
double sound_event_instance_get_timeline_pos(const SoundEvent&) { return 0; }

void sound_event_instance_set_parameter(const SoundEvent& instance, std::string_view name, double value) {
  if (instance && name == "state") instance->state = value;
}
double sound_event_instance_get_parameter(const SoundEvent& instance, std::string_view name) {
  return instance && name == "state" ? instance->state : 0;
}

void scr_event_soundeffect(const SoundEvent&, double, double) {}

SoundEvent sound_event_one_shot(std::string_view path) { return sound_event_create_instance(path); }
void sound_event_one_shot_3d(std::string_view, double, double) {}
void scr_sound_multiple(std::string_view, double, double) {}

void sound_event_instance_stop(std::string_view, bool) {}
bool sound_event_instance_is_playing(std::string_view) { return false; }
double sound_event_get_length(std::string_view) { return 1; }

void sound_event_instance_set_paused_all(bool) {}
void sound_set_parameter(std::string_view, double) {}
