#pragma once
// The line at the foot of the screen. It shows a message for a while, else the cursor's place and the keys that act.

#include <string>
#include <utility>

inline constexpr double editor_foot = 24;  // height of the line in pixels

struct FootLine {
  void say(std::string message, bool is_bad = false);  // shows it in green, or in red for bad news
  void warn(std::string message) { say(std::move(message), true); }

 protected:
  void age_message() { if (shown_message.frames > 0) --shown_message.frames; }
  void draw_foot(const std::string& where, const std::string& keys) const;

 private:
  struct {
    std::string text;
    bool is_bad = false;
    int frames = 0;  // for which it still shows
  } shown_message;
};
