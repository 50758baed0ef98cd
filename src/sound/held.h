#pragma once

#include <string_view>

#include "sound/events.h"

// A sound that ends with its owner:
//
//   HeldSound snd_mach{"event:/sfx/fakepep/mach"};
//   snd_mach.sound_while(state == states::mach2, x, y);     every frame
class HeldSound {
 public:
  enum Ending { at_once, fades_out };  // when the sound is no longer wanted
  explicit HeldSound(std::string_view path, Ending ending = at_once)
      : event(sound_event_create_instance(path)), ending_(ending) {}
  ~HeldSound() { destroy_sounds({event}); }
  HeldSound(const HeldSound&) = delete;

  void sound_while(bool wanted) const {  // equally loud everywhere
    if (!wanted) sound_event_instance_stop(event, ending_ == at_once);
    else if (!sound_event_instance_is_playing(event)) sound_event_instance_play(event);
  }
  void sound_while(bool wanted, double x, double y) const {
    sound_while(wanted);
    if (wanted) sound_event_instance_set_3d_attributes(event, x, y);
  }

  const SoundEvent event;

 private:
  const Ending ending_;
};
