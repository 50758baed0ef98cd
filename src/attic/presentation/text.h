#pragma once

#include <string>

#include "engine/fields.h"

// Text in a room.
struct obj_text : Instance {
  KIND(obj_text, Instance)
  FIELDS(text, textcolor, font, xorigin, yorigin)
  std::string text;
  Colour textcolor = white;
  std::string font = "bigfont";  // a key for `lang_get_font`
  int xorigin = 1, yorigin = 1;  // 0 left or top, 1 centred, 2 right or bottom
  void draw() override;
};
