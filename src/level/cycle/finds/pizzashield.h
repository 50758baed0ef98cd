#pragma once

#include "player/core/player.h"

// The shield that a player has collected, as a picture around him.
struct obj_pizzashield : Instance {
  KIND(obj_pizzashield, Instance)
  Ref<obj_player> playerid;
  obj_pizzashield();
  void end_step() override;
};
