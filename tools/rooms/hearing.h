#pragma once
// Measures, by the sound of a played run, whether the music is heard beside the effects.

#include <string>
#include <vector>

#include "tools/rooms/runs.h"

// All loudness is measured after ITU-R BS.1770, in LUFS: decibels below full scale, as the ear hears it.

// How strong a sound is to the ear, moment by moment. The samples are at 48 kHz, with the channels interleaved.
std::vector<double> strength(const std::vector<float>& samples, int channels);
double decibels(double strength);                       // of a strength, in LUFS
double loudness(const std::vector<double>& strengths);  // of a whole sound without its pauses, in LUFS
// The share of the time in which the first sound is the louder one, from 0 to 1
double share_on_top(const std::vector<double>& one, const std::vector<double>& other);

struct HeardSound {
  std::string name;
  int starts = 0;
  double frames = 0, strength = 0;  // sums over all frames of the run in which it sounded
};

struct HeardRun {
  double seconds = 0;
  double music = 0, effects = 0;  // how loud, in LUFS
  double music_on_top = 0;        // share of the time in which the music is louder than the effects
  std::vector<HeardSound> sounds;  // the effects, beginning with the one that is heard most
};
HeardRun sound_of(const PlayedRun& run);
