#pragma once

#include "engine/world.h"

// A faint copy that trembles around a furious player in a fight. obj_drawcontroller draws it.
struct obj_heatafterimage : Instance {
  KIND(obj_heatafterimage, Instance)
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void draw() override {}

 private:
  enum Alarms { drifts_anew };
  bool is_visible = false;        // this drift began in the player's fury. `visible` is decided anew every frame
  double Hspeed = 0, Vspeed = 0;  // of the drift, in pixels a frame
};
