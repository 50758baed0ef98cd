#pragma once
// How the bots work out where the player and other things will be in the next frames.

#include "tests/stage.h"

namespace prediction {
inline constexpr int foresight = 50;  // frames that a bot looks ahead
inline constexpr double walk_speed = 7, dash_speed = 10, jump_speed = 11;  // pixels a frame, roughly the player's
inline constexpr int wall = 64, ground = 448;  // pixels: the width of an arena's walls, and the y of its floor

// How a thing has moved while a bot watched it
struct Track {
  Point at, speed, gains;  // its place, pixels a frame, and by how much that has just grown
  double first_x = 0;      // where it was first seen
  int age = -1;            // frames since then

  void follow(const Instance& thing) {  // once a frame
    const Point before = at, speed_before = speed;
    at = {thing.x, thing.y};
    speed = {at.x - before.x, at.y - before.y};
    gains = {steady(speed.x - speed_before.x), steady(speed.y - speed_before.y)};
    if (age < 0) first_x = at.x;
    ++age;
  }
  bool has_just_appeared() const {
    constexpr double too_fast = 40;  // pixels a frame: nothing moves like that
    return std::abs(speed.x) >= too_fast || std::abs(speed.y) >= too_fast;
  }

 private:
  static double steady(double gain) {
    constexpr double most = 2.5;  // pixels a frame. More is the beginning of another movement, and no gain
    return std::abs(gain) > most ? 0 : gain;
  }
};

// The player's body as the bots expect it to move, a frame at a time
struct Body {
  double x, y, hsp, vsp;
  explicit Body(const obj_player& player)
      : x(player.x), y(player.y), hsp(player.hsp), vsp(player.grounded ? 0 : player.vsp) {}

  void walk(double speed) {  // as far as the arena's walls
    constexpr double nearest_to_wall = wall + 16;
    hsp = speed;
    x = std::clamp(x + hsp, nearest_to_wall, room_width() - nearest_to_wall);
  }
  void fall(double floor) {  // rises or falls, and stops on the floor
    y += vsp;
    vsp += 0.5;
    if (y < floor) return;
    y = floor;
    vsp = 0;
  }
  Box box() const { return {pixel(x) - 16, pixel(y) - 16, pixel(x) + 15, pixel(y) + 45}; }
};

inline Box widened(const Box& box, int by) { return {box.left - by, box.top, box.right + by, box.bottom}; }

// Distance between two boxes along the axis on which it is larger; below 0 if they overlap
inline int air_between(const Box& one, const Box& other) {
  return std::max({one.left - other.right, other.left - one.right, one.top - other.bottom, other.top - one.bottom});
}
}  // namespace prediction
