#include "engine/chance.h"

#include <cmath>

// SplitMix64: small, fast, and the same on every compiler, which std's distributions are not.
std::uint64_t Chance::next() {
  state_ += 0x9E3779B97F4A7C15u;
  std::uint64_t z = state_;
  z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9u;
  z = (z ^ z >> 27) * 0x94D049BB133111EBu;
  return z ^ z >> 31;
}

double Chance::real(double from, double to) {
  const std::uint64_t upper_bits = next() >> 11;  // 53 of them, as many as a double keeps
  const double drawn = from + (to - from) * upper_bits * 0x1.0p-53;
  return drawn == to ? std::nextafter(to, from) : drawn;  // the highest numbers are rounded up to `to`
}

int Chance::whole(int from, int to) {
  if (from > to) std::swap(from, to);
  return from + static_cast<int>(next() % (static_cast<std::uint64_t>(to) - from + 1));
}
