#pragma once
// Measures, by the sound of a played run, whether the music is heard beside the effects. loudness.h explains LUFS.

#include <string>
#include <vector>

#include "tools/rooms/runs.h"

struct HeardSound {
  std::string name;
  int starts = 0;
  double frames = 0;    // in which it sounded: two voices at once count twice
  double strength = 0;  // how strong it was to the ear, summed over these frames
};

struct HeardRun {
  double seconds = 0;
  double music = 0, effects = 0;   // how loud, in LUFS
  double music_on_top = 0;         // share of the time in which the music is louder than the effects
  std::vector<HeardSound> sounds;  // the effects, beginning with the one that is heard most
};
HeardRun listen_to(const PlayedRun& run);
