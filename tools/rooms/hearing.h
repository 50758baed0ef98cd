#pragma once
// Measures, by the sound of a played run, whether the music is heard beside the effects.

#include <string>
#include <vector>

#include "tools/rooms/runs.h"

// How strong each frame of a sound is to the ear. 48 kHz, channels interleaved (ITU-R BS.1770).
std::vector<double> strength(const std::vector<float>& samples, int channels);
double decibels(double strength);
double loudness(const std::vector<double>& strengths);             // of the whole sound without its pauses, in LUFS
// The share of the time in which `one` is the louder one, from 0 to 1
double share_on_top(const std::vector<double>& one, const std::vector<double>& other);

struct HeardSound {
  std::string name;
  int starts = 0;
  double frames = 0, strength = 0;  // sums over all frames in which it sounded
};

struct HeardRun {
  double seconds = 0, music = 0, effects = 0;  // how loud, in LUFS
  double music_on_top = 0;
  std::vector<HeardSound> sounds;  // the effects, beginning with the one that is heard most
};
HeardRun sound_of(const PlayedRun& run);
