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
  Sprite bubble_spr = spr_tutorialbubble, background_spr = spr_tutorialbubble_bg;
  Colour text_color = black;
  bool ropes = true;  // it hangs on two ropes

  enum State { shown, hidden, dropping } text_state = hidden;  // hidden also while it still slides out
  double text_y = -200;  // top edge of the panel
  std::string text;      // broken into lines

  void say(std::string new_words);      // the panel drops in again
  void replace(std::string new_words);  // the panel stays where it is
  void step(bool wanted, bool forced_away = false);  // `forced_away`: another panel needs the place
  void draw();

 private:
  std::string words;       // the text as it was given
  IconText text_arr;       // the text as it is drawn
  double width = 0;        // of the panel, in pixels
  double text_yscale = 1;  // height of the panel, in that of its picture
  double text_vsp = 0;     // pixels a frame, while it drops
  double wave_timer = 0;   // the clock of its swaying, in ms
  double tex_x = 0;        // how far the pattern inside has moved, on both axes
  Cutout window;           // shows that pattern in the shape of the panel

  void lay_out();
  void keep_fitting();
  double height() const { return bubble_spr->height * text_yscale; }
};
