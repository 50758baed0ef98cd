#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// Keeps a fighter 230 to 240 pixels away from a player, and facing him. A change of direction costs speed.
struct Footwork {
  static constexpr double too_near = 230, too_far = 240;        // pixels
  static constexpr double top_speed = 4, speed_after_turn = 2;  // pixels a frame
  double speed = 0;                                             // pixels a frame
  int dir = 1;                                                  // direction of the last move

  void keep_distance(obj_baddie& fighter, const obj_player& player) {
    fighter.face(player);
    if (speed < top_speed) speed += 0.25;
    const double apart = std::abs(player.x - fighter.x);
    if (apart >= too_near && apart <= too_far) speed = 0;
    const int direction = sign(player.x - fighter.x) * (apart < too_near ? -1 : 1);
    fighter.hsp = direction * speed;
    if (fighter.hsp == 0) return;
    if (dir != direction) speed = speed_after_turn;
    dir = direction;
  }
};
