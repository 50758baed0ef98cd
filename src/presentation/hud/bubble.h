#pragma once
// The panel that drops in from the top of the screen while somebody has something to say.
//
//   bubble.say(lang_get_value("getout"));     once; the text may name buttons, see icon_text.h
//   bubble.step(touching<obj_player>());      every frame
//   bubble.draw();                            on the screen layer

#include <string>

#include "presentation/hud/icon_text.h"
#include "presentation/scenery/cutout.h"
#include "sprites.h"

struct Bubble {
  enum State { shown, hidden, dropping } text_state = hidden;  // hidden also while it still slides out
  double text_y = -200;  // top edge of the panel

  Sprite bubble_spr = spr_tutorialbubble, background_spr = spr_tutorialbubble_bg;
  Colour text_color = black;
  bool ropes = true;  // it hangs on two ropes

  std::string text;  // broken into lines

  void say(std::string words);      // the panel drops in again
  void replace(std::string words);  // the panel stays where it is
  void step(bool wanted, bool forced_away = false);  // `forced_away`: another panel needs the place
  void draw();

 private:
  std::string words_;
  IconText text_arr_;
  double width_ = 0, text_yscale_ = 1;  // of the panel: its width in pixels, its height in that of its picture
  double text_vsp_ = 0;                 // pixels a frame, while it drops
  double wave_timer_ = 0;               // moves it to and fro
  double tex_x_ = 0;                    // how far the pattern inside has moved, on both axes
  Cutout cutout_;

  void lay_out();
  double height() const { return bubble_spr->height * text_yscale_; }
};
