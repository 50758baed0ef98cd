#pragma once
// Small functions that everybody calls: for values that step, wrap and swing, for places, instances and lists.

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

#include "engine/room.h"
#include "engine/world.h"
#include "frame/texts.h"  // what everybody calls for texts and the log

// ---- Values ------------------------------------------------------------------------------------

double Approach(double value, double target, double step);  // a step nearer, never past the target
// Goes on at the other end, as the cursor of a menu does. Here `max` is the last place: after 2 of 0 to 2 comes 0. Only
// whole numbers are places. For others it is the same as `cycle`.
double wrap(double value, double min, double max);
// Goes round, as an angle does. Here `max` is the same as `min`: 370 of 0 to 360 degrees is 10.
double cycle(double value, double min, double max);
double angle_rotate(double angle, double target, double step);  // degrees: a step nearer, the short way
// Swings between two values, to and fro once a period (seconds). An `offset` of 0.5 is half a period ahead.
double Wave(double from, double to, double period, double offset, double ms = frame_clock.ms());

// How a thing sways to and fro. It counts the time by a timer of its own, which runs a little fast.
struct Sway {
  static constexpr double timer_step = 20;  // milliseconds that such a timer counts in a frame
  double reach;                             // pixels to either side of the middle
  double period;                            // seconds
  double offset;                            // periods ahead
  double place(double middle, double ms) const { return Wave(middle - reach, middle + reach, period, offset, ms); }
};

// Counts down the pause between two effects. Returns true when the next one is due, and then begins the next pause.
//   if (wait_out(player.steppybuffer, 12)) create_particle(...);     every 13th frame
inline bool wait_out(int& left, int pause) {
  if (left > 0) {
    --left;
    return false;
  }
  left = pause;
  return true;
}

// ---- Places ------------------------------------------------------------------------------------

inline double distance_between_points(double x1, double y1, double x2, double y2) {
  return std::hypot(x2 - x1, y2 - y1);
}
// Whether two points are near each other: at most `dx` apart in width, and `dy` in height.
inline bool distance_to_pos(double x1, double y1, double x2, double y2, double dx, double dy) {
  return std::abs(x1 - x2) <= dx && std::abs(y1 - y2) <= dy;
}

inline double radians(double degrees) { return degrees * std::numbers::pi / 180; }
// The direction in degrees, counter-clockwise from the right
inline double degrees_towards(const Instance& from, const Instance& to) {
  return std::atan2(from.y - to.y, to.x - from.x) * 180 / std::numbers::pi;
}

// The angle in degrees of the high throw that reaches a point, or 45 degrees towards it if it is too far away.
double get_projectile_angle(double x1, double y1, double x2, double y2, double speed, double gravity);

// Whether a point is seen, edges included. Margins widen the view.
bool point_in_camera(double x, double y);
bool point_in_camera_ext(double x, double y, double margin_x, double margin_y);

// ---- Instances and lists -----------------------------------------------------------------------

// Makes a T, unless there is one already: then it returns nullptr.
template <class T>
T* instance_create_unique(double x, double y) {
  return exists<T>() ? nullptr : &make<T>(x, y);
}

// The row of the instance's kind in a table, or a row of default values.
template <class Row, std::size_t n>
const Row& own_row(const Instance& instance, const Row (&rows)[n]) {
  static constexpr Row usual{};
  for (const Row& row : rows)
    if (row.kind == &instance.own_kind()) return row;
  return usual;
}

// Adds those of the values that the list does not hold yet.
template <class T, class... Values>
void ds_list_add_unique(std::vector<T>& list, const Values&... values) {
  auto add = [&](const T& value) {
    if (std::find(list.begin(), list.end(), value) == list.end()) list.push_back(value);
  };
  (add(values), ...);
}

// Calls `act` for each element in order, and keeps those for which it returns true.
template <class T, class Act>
void keep_if(std::vector<T>& list, Act act) {
  std::size_t kept = 0;
  for (T& one : list) {
    const bool stays = act(one);
    if (stays) std::swap(list[kept++], one);
  }
  list.erase(list.begin() + kept, list.end());
}

// ---- Rooms and time ----------------------------------------------------------------------------

inline void scr_room_goto(Room room) { go_to_room(room); }  // the room changes at the end of this frame
inline void scr_sleep(double ms) { hold(ms); }              // the game stands still for a hit-stop
