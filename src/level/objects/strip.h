#pragma once

#include "engine/world.h"

// Draws a scaled piece of a level as many copies of its picture, side by side, instead of a distorted one. `pace`
// animates a piece whose own animation stands still, by that many drawings a frame.
void draw_repeated(const Instance& piece, double x, double y, double pace = 0);

// An animated piece that is drawn as copies side by side.
struct Strip : Instance {
  KIND(Strip, Instance)
  const char* footstep = "event:/sfx/pep/step";  // the sound of a player's steps on it
  Strip() { frame_speed = 0.35; }
  void draw() override { draw_repeated(*this, x, y); }
};
