/*
 * Sets up and animates three kinds of scenery: a fading pattern tiled over the room, a row of
 * water cells and a lamp that is animated only during panic.
 */
#include "presentation/scenery/decorations.h"

#include <cmath>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_kidspartybg)
DEFINE_KIND(obj_hubwater)
DEFINE_KIND(obj_lampost)

static constexpr double strongest = 0.5;  // opacity of the hunt's pattern

void obj_kidspartybg::create() {
  sprite = spr_kidspartybg;
  depth = 250;
  alpha = strongest;
}
void obj_kidspartybg::step() {
  alpha = Approach(alpha, goal, 0.008);
  // The goal swaps between 0 and 0.5. At 0.008 a step, one fade takes 63 steps.
  if (alpha == goal) goal = strongest - goal;  // in again, or out
  ++drift;
}
void obj_kidspartybg::draw() {
  constexpr double follows = 0.2;  // pixels for each pixel that the view moves
  const double width = sprite->width * scale_x, height = sprite->height * scale_y;
  // Begins up to one picture left of the room, so that the shifting pattern never uncovers the
  // edge.
  const double left = cycle(view.x * follows + drift, 0, width) - width;
  const double top = cycle(view.y * follows, 0, height) - height;
  draw::sprite_tiled(sprite, frame, left, top, room_width() - left, room_height() - top,
                     {.scale_x = scale_x, .scale_y = scale_y, .tint = tint, .alpha = alpha});
}

void obj_hubwater::create() {
  sprite = spr_hubwater;
  frame_speed = 0.35;
  depth = -10;
}
void obj_hubwater::draw() {
  // A negative scale also runs to the right from x, and a fraction adds a whole cell: 2.5 draws
  // three.
  for (int i = 0; i < std::abs(scale_x); ++i)
    draw::sprite(sprite, frame, x + i * cell, y, {.tint = tint, .alpha = alpha});
}

void obj_lampost::create() {
  sprite = spr_lampost;
  depth = 100;
  frame = 1;
  frame_speed = 0;
}
void obj_lampost::step() {
  frame_speed = global.panic ? 0.2 : 0;
  // Outside panic the frame is set back in every step, since the animation may have stopped at any
  // picture.
  if (!global.panic) frame = 1;
}
