#pragma once
// Does one hear the band? Told from the sound of a played run.

#include <string>
#include <vector>

#include "tools/rooms/runs.h"

// How strongly the ear takes each frame of a sound at 48 kHz, channels interleaved (ITU-R BS.1770).
std::vector<double> strength(const std::vector<float>& samples, int channels);
double decibels(double strength);
double loudness(const std::vector<double>& strengths);             // of all of it, without its pauses, in LUFS
double share_on_top(const std::vector<double>& one, const std::vector<double>& other);  // of the time, from 0 to 1

struct HeardSound {
  std::string name;
  int starts = 0;
  double frames = 0, strength = 0;  // all frames in which it sounded, added up
};

struct HeardRun {
  double seconds = 0, music = 0, effects = 0;  // how loud, in LUFS
  double music_on_top = 0;
  std::vector<HeardSound> sounds;  // the effects, what is heard most of all in front
};
HeardRun sound_of(const PlayedRun& run);
