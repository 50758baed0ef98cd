#pragma once
// A line or two at the top of the screen that tell what to press. See icon_text.h for what it may name.
//
//   create_transformation_tip(lang_get_value("knighttip"), "knight");   once in each save
//   create_transformation_tip(text)->color = {255, 0, 0};              every time

#include "engine/room.h"
#include "level/cycle/run/run.h"
#include "presentation/hud/icon_text.h"

// Begins to fade at alarm 1.
struct obj_transfotip : Instance, PartOfRun {
  KIND(obj_transfotip, Instance)
  std::string text;  // its maker sets these in the same frame
  Colour color = white;
  bool goes_with_form = false;  // it tells how to move in it

  IconText text_arr;
  Point text_size;
  double fade = 0;
  bool fadeout = false;

  FIELDS(text)
  void create() override;
  enum Alarms { appears, leaves };
  void alarm(int which) override;
  void step() override;
  void draw_screen() override;

 private:
  void lay_out();
  bool is_outdated();
  bool worn_ = false;   // he has been in that form
};

// What a caption is read against, when the room behind it has signs of its own
void shade_caption(double middle, double top, double width, double height, double alpha);
void draw_film_prompt(const IconText& text);  // at the foot of the screen, in the credits' font: what a key does

// In place of the one on screen. Nothing when `key` says that this save has seen it.
obj_transfotip* create_transformation_tip(std::string text, std::string_view key = "");
