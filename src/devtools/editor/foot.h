#pragma once
// The line at the foot of the screen. It shows a message for a while, else the cursor's place and the keys that act.

#include <string>
#include <utility>

inline constexpr double editor_foot = 24;  // height of the line in pixels

struct FootLine {
  void say(std::string message) { shown_message = {.text = std::move(message), .frames = message_stays}; }
  void warn(std::string message) {  // in red
    shown_message = {.text = std::move(message), .is_bad = true, .frames = message_stays};
  }
  void drop_message() { shown_message = {}; }

 protected:
  void age_message() { if (shown_message.frames > 0) --shown_message.frames; }
  void draw_foot(const std::string& where, const std::string& keys) const;

 private:
  static constexpr int message_stays = 300;  // frames
  struct {
    std::string text;
    bool is_bad = false;
    int frames = 0;  // for which it still shows
  } shown_message;
};
