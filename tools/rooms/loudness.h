#pragma once
// How loud a sound is to the ear, after ITU-R BS.1770. The unit is LUFS: decibels below full scale.

#include <span>
#include <vector>

inline constexpr int samples_a_second = 48000;  // of every sound that is measured
inline constexpr int mono = 1, stereo = 2;      // channels; the game's sound has two

// How strong a sound is to the ear, sample by sample. The channels are interleaved.
std::vector<double> strength(const std::vector<float>& samples, int channels);
double mean(std::span<const double> strengths);         // 0 if there are none
double decibels(double strength);                       // of a strength, in LUFS
double loudness(const std::vector<double>& strengths);  // of a whole sound without its pauses, in LUFS
// The share of the time in which the first sound is the louder one, from 0 to 1
double share_on_top(const std::vector<double>& first, const std::vector<double>& second);
