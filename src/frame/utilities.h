#pragma once
// Small functions that everybody calls: values that step, wrap and swing, texts, points and views.

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"
#include "engine/world.h"

// ---- Values ------------------------------------------------------------------------------------

double Approach(double value, double target, double step);  // never past the target
// Brings a value back between two ends. A whole number counts both ends (3 in 0..2 is 0), a fraction
// goes round (370.5 in 0..360 is 10.5).
double wrap(double value, double min, double max);
double cycle(double value, double min, double max);                  // round and round in [min, max)
double angle_rotate(double angle, double target, double step);       // degrees, the short way
// Swings between two values once a period (seconds). `offset` counts in periods.
double Wave(double from, double to, double period, double offset, double ms = frame_clock.ms());

inline double distance_between_points(double x1, double y1, double x2, double y2) {
  return std::hypot(x2 - x1, y2 - y1);
}
// Whether two points are at most `dx` and `dy` apart
inline bool distance_to_pos(double x1, double y1, double x2, double y2, double dx, double dy) {
  return std::abs(x1 - x2) <= dx && std::abs(y1 - y2) <= dy;
}

// The angle in degrees of the high throw that reaches a point; 45 or 135 when none does.
double get_projectile_angle(double x1, double y1, double x2, double y2, double speed, double gravity);

// ---- Texts -------------------------------------------------------------------------------------

// A value as text: a whole number without decimals, any other with two.
struct Shown : std::string {
  Shown(double number);
  Shown(std::integral auto number) : Shown(static_cast<double>(number)) {}
  Shown(std::string_view text) : std::string(text) {}
  Shown(const std::string& text) : std::string(text) {}
  Shown(const char* text) : std::string(text) {}
  Shown(Room room) : std::string(room.name()) {}
};
template <class... Values>
std::string concat(const Values&... values) { return (std::string() + ... + Shown(values)); }
template <class... Values>
void trace(const Values&... values) { debug_line(concat(values...)); }  // seen with "-debug"
template <class... Values>
void complain(const Values&... values) { log_line(concat(values...)); }  // reports a fault, also without "-debug"

// A number from a file that the player may have edited. A number outside the limits counts as missing and is logged.
double number_within(double min, double max, const Ini& ini, std::string_view file, std::string_view section,
                     std::string_view key, double otherwise);

std::string embed_value_string(std::string text, const std::vector<Shown>& values);  // puts a value for each "%"

// The pieces that end with a separator: "12,7," has two. With blanks in between, the last piece needs none at its end.
std::vector<std::string> string_split(std::string_view text, char separator);

// ---- Instances, lists and the view -------------------------------------------------------------

template <class T>
T* instance_create_unique(double x, double y) {  // makes none and returns nullptr if there is one already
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
  for (T& one : list)
    if (act(one)) std::swap(list[kept++], one);
  list.erase(list.begin() + kept, list.end());
}

bool point_in_camera(double x, double y);  // edges included
bool point_in_camera_ext(double x, double y, double margin_x, double margin_y);

// ---- Rooms and time ----------------------------------------------------------------------------

inline void scr_room_goto(Room room) { go_to_room(room); }  // at the end of this frame
inline void scr_sleep(double ms) { hold(ms); }              // hit-stop
// Holiday 1 is autumn, the only one. It is kept if a save has finished the game, or if the options turn it on.
bool is_holiday(int holiday);
