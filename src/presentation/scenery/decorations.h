#pragma once
// Things in rooms that are only there to be looked at.

#include "engine/room.h"

// Comes and goes over the whole room while monsters hunt.
struct obj_kidspartybg : Instance {
  KIND(obj_kidspartybg, Instance)
  bool fades = true;
  double drift = 0;
  void create() override;
  void step() override;
  void draw() override;
};

// Water in a row, as many cells as it is stretched.
struct obj_hubwater : Instance {
  KIND(obj_hubwater, Instance)
  void create() override;
  void draw() override;
};

// Its light flickers in pizza time.
struct obj_lampost : Instance {
  KIND(obj_lampost, Instance)
  void create() override;
  void step() override;
};

// The far background, which drops out of the picture when pizza time first comes by.
struct obj_world5dara : Instance {
  KIND(obj_world5dara, Instance)
  double drop = 0, speed = 0;
  void create() override;
  void room_start() override;
  void step() override;
};

// Text in a room.
struct obj_text : Instance {
  KIND(obj_text, Instance)
  FIELDS(text, textcolor, font, xorigin, yorigin)
  std::string text;
  Colour textcolor = white;
  std::string font = "bigfont";    // a key of the language's letters
  int xorigin = 1, yorigin = 1;    // 0 left or top, 1 centred, 2 right or bottom
  void draw() override;
};
