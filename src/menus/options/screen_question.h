#pragma once

#include <string>

#include "frame/globals.h"
#include "menus/question.h"

// Asks whether to keep a change of the display. Without an answer it is taken back after five seconds.
struct obj_screenconfirm : obj_question {
  KIND(obj_screenconfirm, obj_question)
  int Options::*varname = &Options::option_fullscreen;  // the option that was changed
  int savedoption = 0;                                  // its value before the change
  std::string section, key;                             // where the new value is kept in the options text
  int timer = 5;                                        // seconds that are left for an answer
  enum Alarms { second_passes };

  void create() override;
  void alarm(int which) override;
  void draw_screen() override;
  void yes() override;  // keeps the change
  void no() override;   // takes it back
};
void screen_option_apply_fullscreen(int mode);  // applies the mode, and asks whether to keep it
