#pragma once
// Numbers, time and chance. All three are the same in every run with the same seed and keys.

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <iterator>
#include <utility>

// Sums of tenths miss whole numbers by a hair. `reached` and `sunk_to` allow for that: use them to ask
// whether a value has come to a limit.
inline constexpr double tolerance = 0.00001;
inline bool reached(double value, double limit) { return value >= limit - tolerance; }
inline bool sunk_to(double value, double limit) { return value <= limit + tolerance; }

inline int sign(double value) { return (value > 0) - (value < 0); }

// The whole pixel nearest to a place, at most a billion from 0.
inline int pixel(double place) {
  const double near = std::min(std::max(-1e9, place + 0.5), 1e9);
  const int whole = static_cast<int>(near);
  return whole - (near < whole);
}

// The whole pixel at which a move ends: the nearest, and of two equally near ones the further on.
inline double landing(double target, int direction) {
  return direction < 0 ? std::ceil(target - 0.5) : std::floor(target + 0.5);
}

// The picture that rooms, films and menus are laid out for, in pixels. Options may make the shown one larger.
inline constexpr int screen_width = 960, screen_height = 540;

struct Date {
  int year = 2000, month = 1, day = 1;
};

// The clock of the game's rules. It grows by 1000/60 ms a frame and stands still during a hold.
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

// Hit-stop: after this frame, no step runs until the time is over. Picture, window and sound go on, and
// several holds in one frame add up. Tests do not wait for it.
void hold(double ms);
int take_held_frames();  // for the main loop: how many steps to leave out now

// The one source of chance for everything that can change play: same seed and same keys, same run.
class Chance {
 public:
  explicit Chance(std::uint64_t seed = 1) { this->seed(seed); }
  void seed(std::uint64_t seed);

  double real(double from, double to);  // never `to` itself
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
// Chance for what is only seen or only heard, which changes nothing in play. `chance_of_looks` is seeded anew in each
// frame, so that a replay looks as the run did.
inline Chance chance_of_looks, chance_of_sound;
