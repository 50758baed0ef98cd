#pragma once
// Fields of an instance that tell the world when they change. They read and write like plain ones.

#include <cstdint>
#include <type_traits>

class Instance;

// What the world has to do after a change. The first four are lists: an instance is on one only as long as it needs
// that work, so that a resting one costs no time.
enum Upkeep : std::uint8_t {
  on_moved = 1,     // its place in the grid may have changed
  on_animated = 2,  // its animation runs
  on_seen = 4,      // it is drawn
  on_alarmed = 8,   // one of its alarms runs
  new_shape = 16,   // no list: its collision box is measured again when somebody asks for it
};

// A value that notices when it is changed. After `x += hsp`, or with a new scale or mask, the next search finds the
// instance at its new place, without a call to update anything. `auto old = x` does not compile on purpose: write
// `double old = x`. `changes` are bits of Upkeep.
template <class T, unsigned changes = on_moved>
class Tracked {
 public:
  Tracked(const Tracked&) = delete;
  operator const T&() const { return value_; }
  explicit operator bool() const requires std::is_class_v<T> { return static_cast<bool>(value_); }
  Tracked& operator=(const T& value) {
    if (!(value_ == value)) {
      value_ = value;
      changed();
    }
    return *this;
  }
  Tracked& operator=(const Tracked& other) { return *this = other.value_; }
  Tracked& operator+=(const T& by) { return *this = value_ + by; }
  Tracked& operator-=(const T& by) { return *this = value_ - by; }
  Tracked& operator*=(const T& by) { return *this = value_ * by; }
  Tracked& operator/=(const T& by) { return *this = value_ / by; }
  Tracked& operator++() { return *this += 1; }
  Tracked& operator--() { return *this -= 1; }
  const T& operator->() const { return value_; }  // so that `sprite->frames` reads through

 private:
  friend class Instance;
  Tracked(Instance* owner, T value) : owner_(owner), value_(value) {}
  void changed();
  Instance* owner_;
  T value_;
};
