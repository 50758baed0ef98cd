#pragma once
// Events that have a sound for each value of "state", such as one loop for each speed of the run.

#include <memory>
#include <string_view>
#include <vector>

#include "sound/sound_event.h"

struct Phase {
  double state;
  int sound;          // the event's first sound is 1; 0: silence
  bool once = false;  // plays once; else it repeats
  double gain = 1;
  int part = 0;                   // of the track, see TrackPart in sound_event.h
  int fade_out = 0, fade_in = 0;  // frames: of the sound before, and of this one
  int second_sound = 0;           // joins the first one, and repeats; 0: none
  int second_after = 0;           // frames until it joins
  bool overlaps = false;          // the sound of the phase before plays on beside it
  bool waits = false;             // begins only once the sound of the phase before has ended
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
  bool must_begin(const Phase& next) const;
  const Phase* now_ = nullptr;
  int frame_ = 0;  // of the phase
};

// The phases of the event of that name, or nullptr if it has none.
std::shared_ptr<sound_event> make_phased(std::string_view name);
