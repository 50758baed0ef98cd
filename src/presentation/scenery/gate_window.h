#pragma once
// The window in the gate of a level. It opens when the player comes near. Behind it, up to three layers drift by or
// follow the view.

#include <array>

#include "presentation/scenery/cutout.h"

struct GateWindow {
  Sprite bgsprite;              // a frame for each layer, the farthest first
  bool bg_useparallax = false;  // its layers follow the view

  GateWindow();
  // Both are called by the gate. `frame` of its sprite has the shape of the window.
  void scr_hub_bg_step(const Instance& gate);
  void scr_hub_bg_draw(const Instance& gate, int frame);

 private:
  double bgalpha = 1;                // 1 shut, 0 open
  std::array<Point, 3> positions{};  // of the layers
  Cutout cutout;
  int layer_count() const;
  void move_layers(const Instance& gate);
};
