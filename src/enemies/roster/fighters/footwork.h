#pragma once

#include "enemies/framework/baddie.h"

// Keeps a fighter 230 to 240 pixels away from a player, and facing him. A change of direction costs speed.
struct Footwork {
  static constexpr double too_near = 230, too_far = 240;        // pixels
  static constexpr double top_speed = 4, speed_after_turn = 2;  // pixels a frame
  double speed = 0;                                             // pixels a frame
  int last_direction = 1;                                       // in which the fighter moved last

  void keep_distance(obj_baddie& fighter, const Instance& player) {
    fighter.face(player);
    if (speed < top_speed) speed += 0.25;
    const double apart = std::abs(player.x - fighter.x);
    if (apart >= too_near && apart <= too_far) speed = 0;
    const int to_player = sign(player.x - fighter.x);
    const int direction = apart < too_near ? -to_player : to_player;
    fighter.hsp = direction * speed;
    if (fighter.hsp == 0) return;
    if (direction != last_direction) speed = speed_after_turn;
    last_direction = direction;
  }
};
