#pragma once
// The time by which the rules go. It is the same in every run with the same keys, however fast the computer is.

#include <cstdint>
#include <optional>

struct Date {
  int year = 2000, month = 1, day = 1;
};

inline constexpr double frame_ms = 1000.0 / 60;  // there are 60 frames a second

// Counts the frames of play. It stands still during a hold.
class FrameClock {
 public:
  double ms() const { return frame_ * frame_ms; }
  std::int64_t frame() const { return frame_; }
  void tick() { ++frame_; }
  void reset() { frame_ = 0; }

  Date today() const;                              // the local date, or the one that was set
  void set_today(Date date) { set_date_ = date; }  // for tests and replays
  void use_local_date() { set_date_.reset(); }

 private:
  std::int64_t frame_ = 0;
  std::optional<Date> set_date_;
};
inline FrameClock frame_clock;

// Hit-stop: after this frame, no step runs until the time is over. Picture, window and sound go on, and
// several holds in one frame add up. Tests do not wait for it.
void hold(double ms);
int take_held_frames();  // for the main loop: how many steps to leave out now
