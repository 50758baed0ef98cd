#pragma once
// Scenery and texts of earlier editions, which a room may place.

#include "frame/thing.h"
#include "presentation/scenery/darkness.h"

// A light that shrinks until it is gone.
struct obj_lightsource_expand : obj_lightsource {
  KIND(obj_lightsource_expand, obj_lightsource)
  double accel = 5;  // pixels a frame by which it shrinks
  void step() override;
};

// A piece of the far background, which falls out of the picture the first time that the player comes by in pizza time.
struct obj_world5dara : Instance {
  KIND(obj_world5dara, Instance)
  double drop = 0, speed = 0;  // how far it has fallen, and how fast it falls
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
  std::string font = "bigfont";  // a key of the language's letters
  int xorigin = 1, yorigin = 1;  // 0 left or top, 1 centred, 2 right or bottom
  void draw() override;
};

// A picture of the credits.
struct obj_creditimages : Instance {
  KIND(obj_creditimages, Instance)
  obj_creditimages();
};

// A customer who only stands there.
struct obj_pizzacustomer : Thing {
  KIND(obj_pizzacustomer, Thing)
  obj_pizzacustomer();
  void step() override;
};
