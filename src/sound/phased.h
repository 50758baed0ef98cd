#pragma once
// Events that have a sound for each value of "state", such as one loop for each speed of the run.

#include <memory>
#include <string_view>
#include <vector>

#include "sound/sound_event.h"

// How a phase takes over from the last one.
struct Entry {
  bool once = false;  // plays once; else it repeats
  double gain = 1;
  int part = 0;                   // of the track, see TrackPart
  int fade_out = 0, fade_in = 0;  // frames
  int then = 0, after = 0;        // a second sound, which joins after so many frames and repeats
  bool joins = false;             // the phase before it sounds on
};

struct Phase {
  double state;
  int sound;  // the event's first sound is 1; 0: silence
  Entry entry = {};
};

// Plays the sound of its "state", and changes over when "state" changes.
struct PhasedEvent : sound_event {
  std::vector<Phase> phases;

  void play() override;
  void change_state(double value) override;
  bool step() override;
  void stopped() override { now_ = nullptr; }

 private:
  const Phase* find(double value) const;
  const Phase* now_ = nullptr;
  int frame_ = 0;  // of the phase
};

// For an event without phases: nullptr.
std::shared_ptr<sound_event> make_phased(std::string_view name);
