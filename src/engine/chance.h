#pragma once
// Chance. The same seed gives the same numbers with every compiler, so that a run can be played again.

#include <cstdint>
#include <initializer_list>
#include <iterator>
#include <utility>

class Chance {
 public:
  explicit Chance(std::uint64_t seed = 1) : state_(seed) {}
  void seed(std::uint64_t seed) { state_ = seed; }

  double real(double from, double to);  // never `to` itself
  int whole(int from, int to);          // both ends included
  bool one_in(int n) { return whole(1, n) == 1; }

  template <class List>
  auto& one_of(List& list) { return list[any_place_in(list)]; }
  template <class T>
  T one_of(std::initializer_list<T> list) { return list.begin()[any_place_in(list)]; }
  template <class List>
  void shuffle(List& list) {
    for (int i = static_cast<int>(std::size(list)) - 1; i > 0; --i) std::swap(list[i], list[whole(0, i)]);
  }

 private:
  template <class List>
  int any_place_in(const List& list) { return whole(0, static_cast<int>(std::size(list)) - 1); }
  std::uint64_t next();
  std::uint64_t state_;
};

inline Chance chance;           // for everything that can change play
inline Chance chance_of_looks;  // for what is only seen; seeded anew in each frame, so that a replay looks the same
inline Chance chance_of_sound;  // for what is only heard
