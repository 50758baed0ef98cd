#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// Keeps a fighter 230 to 240 pixels away from a player, and facing him. A change of direction costs speed.
struct Footwork {
  double speed = 0;
  int dir = 1;  // of the last move

  void keep_distance(obj_baddie& fighter, const obj_player& player) {
    fighter.face(player);
    if (speed < 4) speed += 0.25;
    const double apart = std::abs(player.x - fighter.x);
    if (apart >= 230 && apart <= 240) speed = 0;
    const int way = sign(player.x - fighter.x) * (apart < 230 ? -1 : 1);
    fighter.hsp = way * speed;
    if (fighter.hsp != 0 && std::exchange(dir, way) != way) speed = 2;
  }
};
