#pragma once
// What throws the player into a run, a tumble or the air.

#include "player/core/player.h"

struct obj_dashpad : Instance {
  KIND(obj_dashpad, Instance)
};
struct obj_pinballlauncher : Instance {
  KIND(obj_pinballlauncher, Instance)
};

// Whoever runs up it flies off its end. scale_x tells which way it leads.
struct obj_ramp : Instance {
  KIND(obj_ramp, Instance)
  bool used = false;
  obj_ramp();
  void create() override;
  void room_start() override;
  void step() override;
  void destroyed() override;

 private:
  void launch(obj_player& player);
};
