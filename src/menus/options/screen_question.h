#pragma once

#include "frame/globals.h"
#include "menus/question.h"

// Asks whether to keep a new window mode. Without an answer it is taken back after five seconds.
struct obj_screenconfirm : obj_question {
  KIND(obj_screenconfirm, obj_question)
  int timer = 5;  // seconds that are left for an answer

  void create() override;
  void alarm(int which) override;
  void draw_screen() override;
  void yes() override;  // keeps the change
  void no() override;   // takes it back

 private:
  enum Alarms { second_passes };
  // The option that changes, and its place in the options text
  static constexpr int Options::*varname = &Options::option_fullscreen;
  static constexpr const char *section = "Option", *key = "fullscreen";
  int savedoption = 0;  // its value before the change
};
void screen_option_apply_fullscreen(int mode);  // applies the mode, and asks whether to keep it
