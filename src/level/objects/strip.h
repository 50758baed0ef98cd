#pragma once

#include "engine/world.h"

// Draws a scaled piece of a level as many copies of its picture, side by side, instead of a distorted one. A piece
// without an animation of its own gets one by `pace`: the drawings by which it goes on in a frame.
void draw_repeated(const Instance& piece, double x, double y, double pace = 0);

// An animated piece that is drawn as copies side by side.
struct Strip : Instance {
  KIND(Strip, Instance)
  const char* footstep = "event:/sfx/pep/step";  // the sound of a player's steps on it
  Strip() { frame_speed = 0.35; }
  void draw() override { draw_repeated(*this, x, y); }
};
