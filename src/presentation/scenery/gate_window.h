#pragma once
// What one sees through the gate of a level: up to three layers that drift by, or follow the view. It opens
// for a player who comes near.

#include <array>

#include "presentation/scenery/cutout.h"

struct GateWindow {
  Sprite bgsprite;              // a frame for each layer, the farthest first
  bool bg_useparallax = false;  // its layers follow the view
  double bgalpha = 1;           // 1 shut, 0 open

  GateWindow();
  void scr_hub_bg_step(const Instance& gate);
  void scr_hub_bg_draw(const Instance& gate, int frame);  // the frame of the gate's picture that is the window

 private:
  std::array<Point, 3> positions_{};
  Cutout cutout_;
  int layers() const;
};
