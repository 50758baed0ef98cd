#pragma once

#include <string_view>

#include "sound/events.h"

// A sound that ends with its owner:
//
//   HeldSound snd_mach{"event:/sfx/fakepep/mach"};
//   snd_mach.sound_while(state == states::mach2, x, y);     every frame
class HeldSound {
 public:
  explicit HeldSound(std::string_view path) : event(sound_event_create_instance(path)) {}
  ~HeldSound() { destroy_sounds({event}); }
  HeldSound(const HeldSound&) = delete;

  // When it is no longer wanted, it stops at once, or fades out.
  void sound_while(bool wanted, double x, double y, bool at_once = true) const {
    if (!wanted) return sound_event_instance_stop(event, at_once);
    if (!sound_event_instance_is_playing(event)) sound_event_instance_play(event);
    sound_event_instance_set_3d_attributes(event, x, y);
  }

  const SoundEvent event;
};
