#pragma once

#include "player/core/followers.h"

// A figure in a suit that follows the player. Its speed is shown beside the map of the monsters: `global.monsterspeed`.
struct obj_pepanimatronicfollow : obj_followcharacter {
  KIND(obj_pepanimatronicfollow, obj_followcharacter)
  void create() override;
  void room_start() override;
  void end_step() override;
};
