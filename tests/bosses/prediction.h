#pragma once
// How the bots work out where the player and other things will be in the next frames.

#include "frame/utilities.h"
#include "tests/stage.h"

namespace prediction {
inline constexpr int foresight = 50;  // frames that a bot looks ahead
inline constexpr double walk_speed = 7, dash_speed = 10, jump_speed = 11;  // pixels a frame, roughly the player's
inline constexpr int wall = 64, ground = 448;  // pixels: the width of an arena's walls, and the y of its floor

// How a thing has moved while a bot watched it
struct Track {
  Point at, speed, acceleration;  // place, pixels a frame, and by how much that has just changed
  double first_x = 0;             // x at which it was first seen
  int age = -1;                   // frames since then

  void follow(const Instance& thing) {  // once a frame
    const Point before = at, speed_before = speed;
    at = {thing.x, thing.y};
    speed = {at.x - before.x, at.y - before.y};
    acceleration = {steady(speed.x - speed_before.x), steady(speed.y - speed_before.y)};
    if (age < 0) first_x = at.x;
    ++age;
  }
  bool has_just_appeared() const {
    constexpr double too_fast = 40;  // pixels a frame: nothing moves like that
    return std::abs(speed.x) >= too_fast || std::abs(speed.y) >= too_fast;
  }

 private:
  static double steady(double gain) {
    constexpr double most = 2.5;  // pixels a frame. More is the beginning of another movement
    return std::abs(gain) > most ? 0 : gain;
  }
};

// How something that flies leaves the floor and the walls of an arena again
struct Bounce {
  double gains = 0;  // speed gained in each frame on the floor
  double hop = 0;    // upward speed with which it leaves the floor
  int rests = 0;     // frames that it lies on the floor before that, and can hurt
  double leap = 0;   // upward speed with which it leaves a wall. 0: the wall stops it
};

// The flight of such a thing, a frame at a time
struct Flight {
  Box box;  // where it is now
  double hsp, vsp;
  int waits;  // frames until it moves on
  const Bounce& bounce;
  double dx = 0, dy = 0;  // pixels that it has moved since then

  std::vector<Box> path() {  // its place now, and in each coming frame
    std::vector<Box> places;
    for (; places.size() <= foresight; run_frame()) places.push_back(box.moved(pixel(dx), pixel(dy)));
    return places;
  }

 private:
  static constexpr int lowest = ground - 1;  // row of pixels above the floor
  void run_frame() {
    if (waits > 0) --waits;
    if (waits > 0) return;
    if (box.bottom + dy >= lowest && vsp >= 0) touch_floor();
    if (waits > 0) return;  // it rests there
    const bool meets_wall = box.left + dx + hsp < wall || box.right + dx + hsp > room_width() - wall;
    if (meets_wall) leave_wall();
    dx += hsp;
    dy += vsp;
    vsp += 0.5;
  }
  void touch_floor() {
    dy = std::min<double>(dy, lowest - box.bottom);
    const bool has_fallen = vsp > 0.5;
    vsp = -bounce.hop;
    if (has_fallen && bounce.rests > 0) waits = bounce.rests;
    else hsp += sign(hsp) * bounce.gains;
  }
  void leave_wall() {
    constexpr double speed = 10;  // pixels a frame
    if (bounce.leap) vsp = -bounce.leap;
    hsp = bounce.leap ? -speed * sign(hsp) : 0;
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
