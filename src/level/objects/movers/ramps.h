#pragma once

#include "player/core/player.h"

// A player who runs up a ramp flies off its end.
struct obj_ramp : Instance {
  KIND(obj_ramp, Instance)
  bool used = false;  // a player has flown off it
  obj_ramp();
  void create() override;
  void room_start() override;
  void step() override;
  void destroyed() override;
  void clean_up() override;

 private:
  Ref<Instance> own_slope;  // the ground on which the player runs up
  void launch(obj_player& player);
};
