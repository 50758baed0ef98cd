#pragma once
// A stage with the sound layer, and the sounds that are heard there

#include <gtest/gtest.h>

#include "sound/layer.h"
#include "sound/sound_event.h"
#include "tests/stage.h"
#include "tests/tracks.h"

struct Heard : testing::Test {
  Tracks tracks;
  Stage stage{{"..............................",
               "P.............................",
               "##############################"}};
  Heard() { make<obj_soundlayer>(); }
  ~Heard() override { audio::close(); }  // some tests open the output to memory

  // The sounds of an event that can be heard now, in the order in which they began: "sfx_pep_mach_1".
  static std::string heard(const SoundEvent& event) {
    std::string names;
    for (audio::Voice voice : event->sound_instances)
      if (audio::playing(voice) && !audio::paused(voice) && audio::gain(voice) > 0)
        names += (names.empty() ? "" : " ") + audio::name(audio::sound(voice));
    return names;
  }
  // Sets the event's "state", and returns what is heard after so many frames.
  std::string heard_in(double state, const SoundEvent& event, int frames) {
    sound_event_instance_set_parameter(event, "state", state);
    stage.run(frames);
    return heard(event);
  }
};
