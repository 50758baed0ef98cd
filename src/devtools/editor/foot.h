#pragma once
// The line at the foot of the screen. It shows a message for a while, else the cursor's place and the keys that act.

#include <string>
#include <utility>

inline constexpr double editor_foot = 24;  // height of the line in pixels

struct FootLine {
  void say(std::string message, bool bad = false);  // shows it in green, or in red for bad news
  void warn(std::string message) { say(std::move(message), true); }

 protected:
  void age_message() { if (message_frames_ > 0) --message_frames_; }
  void draw_foot(const std::string& where, const std::string& keys) const;

 private:
  std::string message_;
  bool message_is_bad_ = false;
  int message_frames_ = 0;  // frames for which the message still shows
};
