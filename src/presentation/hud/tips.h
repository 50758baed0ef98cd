#pragma once
// Tips: a line or two at the bottom of the screen that say what to press. They may name buttons, see icon_text.h.
//
//   create_transformation_tip(lang_get_value("knighttip"), "knight");   once in each save
//   create_transformation_tip(text);                                    every time

#include "engine/room.h"
#include "frame/marks.h"
#include "presentation/hud/icon_text.h"

// A text at the place of the tips, above the escape's clock.
struct TipText {
  std::string text;
  Colour color = white;
  IconText text_arr;  // the text as it is drawn: see `fit`
  Point text_size;    // its width and height
  void fit();         // breaks the text into lines, anew for other keys or a narrower window
  void draw_tip(double alpha = 1);
};

// The code that makes a tip may change its `color` and the alarm `leaves` in the same frame.
struct obj_transfotip : Instance, PartOfRun, TipText {
  KIND(obj_transfotip, Instance)
  double fade = 0;            // its opacity
  bool fadeout = false;       // it leaves; other code may set this to end the tip early
  bool counts_hurts = false;  // it tells how often the player was hurt: the older HUD has its own text for that

  FIELDS(text)
  void create() override;
  enum Alarms { appears, leaves };
  void alarm(int which) override;
  void step() override;
  void draw_screen() override;
};

// Replaces the tip on screen. If this save has already shown the tip of `key`, it does nothing and returns nullptr.
obj_transfotip* create_transformation_tip(std::string text, std::string_view key = "");
