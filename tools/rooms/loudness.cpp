#include "tools/rooms/loudness.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace {

constexpr int window = samples_a_second * 2 / 5;  // samples: BS.1770 measures over 0.4 s

// A biquad filter, with the usual names
struct Filter {
  double b0, b1, b2, a1, a2;
  double z1 = 0, z2 = 0;  // what it remembers of the last two samples

  double filter(double in) {
    const double out = b0 * in + z1;
    z1 = b1 * in - a1 * out + z2;
    z2 = b2 * in - a2 * out;
    return out;
  }
};

// The filters of BS.1770 for 48 kHz: the effect of the head on a sound, then the ear's weakness for bass
struct Ear {
  Filter head{1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585};
  Filter bass{1, -2, 1, -1.99004745483398, 0.99007225036621};
  double hear(double in) { return std::pow(bass.filter(head.filter(in)), 2); }  // returns the strength
};

// The mean strength in each window. A window begins `step` samples after the one before.
std::vector<double> means_by_window(std::span<const double> strengths, int step) {
  std::vector<double> means;
  for (std::size_t at = 0; at + window <= strengths.size(); at += step)
    means.push_back(mean(strengths.subspan(at, window)));
  return means;
}

}  // namespace

std::vector<double> strength(const std::vector<float>& samples, int channels) {
  std::vector<double> strengths(samples.size() / channels);
  for (int channel = 0; channel < channels; ++channel) {
    Ear ear;
    for (std::size_t i = 0; i < strengths.size(); ++i) strengths[i] += ear.hear(samples[i * channels + channel]);
  }
  return strengths;
}

double mean(std::span<const double> strengths) {
  if (strengths.empty()) return 0;
  return std::accumulate(strengths.begin(), strengths.end(), 0.) / static_cast<double>(strengths.size());
}

double decibels(double strength) {
  constexpr double offset = -0.691;  // of BS.1770
  constexpr double least = 1e-12;    // 0 has no logarithm
  return 10 * std::log10(std::max(strength, least)) + offset;
}

double loudness(const std::vector<double>& strengths) {
  constexpr double silence = -70, quieter_than_usual = 10;  // parts that BS.1770 leaves out, in LUFS
  std::vector<double> parts = means_by_window(strengths, window / 4);  // they overlap, as BS.1770 asks
  std::erase_if(parts, [](double part) { return decibels(part) < silence; });
  const double usual = decibels(mean(parts));
  std::erase_if(parts, [&](double part) { return decibels(part) < usual - quieter_than_usual; });
  return decibels(mean(parts));
}

double share_on_top(const std::vector<double>& first, const std::vector<double>& second) {
  const std::vector<double> of_first = means_by_window(first, window), of_second = means_by_window(second, window);
  const std::size_t count = std::min(of_first.size(), of_second.size());
  int on_top = 0;
  for (std::size_t i = 0; i < count; ++i)
    if (of_first[i] > of_second[i]) ++on_top;
  return static_cast<double>(on_top) / std::max<std::size_t>(count, 1);
}
