#pragma once

#include "engine/world.h"
#include "frame/utilities.h"

// A second base for things that circle round the place where they started.
struct Circling {
  double len = 96;       // radius of the circle, in pixels
  double angle_dir = 1;  // 1 counter-clockwise, -1 clockwise
  double angle_spd = 2;  // degrees a frame

 protected:
  void circle(Instance& thing) {  // called in every frame
    turned = cycle(turned + angle_dir * angle_spd, 0, 360);
    const double angle = radians(turned);
    thing.x = thing.start_x + len * std::cos(angle);
    thing.y = thing.start_y - len * std::sin(angle);
  }

 private:
  double turned = 0;  // degrees
};
