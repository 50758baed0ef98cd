#pragma once
// Numbers, time and chance. All three are the same in every run with the same seed and keys.

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <iterator>
#include <utility>

// 76. Numbers are doubles, and sums of tenths miss whole limits by a hair. Everything that asks "is it
//     there yet" asks here.
inline constexpr double tolerance = 0.00001;
inline bool reached(double value, double limit) { return value >= limit - tolerance; }
inline bool sunk_to(double value, double limit) { return value <= limit + tolerance; }

inline int sign(double value) { return (value > 0) - (value < 0); }

// The pixel on which a place lies. Places without sense end at a billion.
inline int pixel(double place) {
  const double near = std::min(std::max(-1e9, place + 0.5), 1e9);
  const int whole = static_cast<int>(near);
  return whole - (near < whole);
}

// 38. The whole pixel at which a move ends: the nearest, and of two equally near ones the further on.
inline double landing(double target, int direction) {
  return direction < 0 ? std::ceil(target - 0.5) : std::floor(target + 0.5);
}

struct Date {
  int year = 2000, month = 1, day = 1;
};

// 77. The clock that rules read grows by 1000/60 ms a frame and stands still during a hold. The date can
//     be set by a test.
class FrameClock {
 public:
  double ms() const { return frame_ * (1000.0 / 60); }
  std::int64_t frame() const { return frame_; }
  Date today() const;      // the local date, or the one that was set
  void set_today(Date d);  // for tests and replays

  void tick() { ++frame_; }
  void reset() { frame_ = 0; }

 private:
  std::int64_t frame_ = 0;
  Date set_{0, 0, 0};
};
inline FrameClock frame_clock;

// Hit-stop.
//  7. This frame runs to its end, then no step until the time is over. Picture, window and sound go on;
//     several holds in one frame add up. Tests do not wait for it.
void hold(double ms);
int take_held_frames();  // for the main loop: how many steps to leave out now

// 78. The one source of chance for everything that can change play: same seed and same keys, same run.
class Chance {
 public:
  explicit Chance(std::uint64_t seed = 1) { this->seed(seed); }
  void seed(std::uint64_t seed);

  double real(double from, double to);  // to itself never comes up
  int whole(int from, int to);          // both ends included
  bool one_in(int n) { return whole(1, n) == 1; }

  template <class List>
  auto& one_of(List& list) {
    return list[whole(0, static_cast<int>(std::size(list)) - 1)];
  }
  template <class T>
  T one_of(std::initializer_list<T> list) {
    return list.begin()[whole(0, static_cast<int>(list.size()) - 1)];
  }
  template <class List>
  void shuffle(List& list) {
    for (int i = static_cast<int>(std::size(list)) - 1; i > 0; --i) std::swap(list[i], list[whole(0, i)]);
  }

 private:
  std::uint64_t next();
  std::uint64_t state_ = 0;
};
inline Chance chance;
// For what is only seen, and what is only heard: neither changes play. That of looks begins anew in each frame, so
// that a replay looks as the run did.
inline Chance chance_of_looks, chance_of_sound;
