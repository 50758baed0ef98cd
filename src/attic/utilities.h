#pragma once
// Small functions and a vector, which earlier plans offered to all code. Today's game does not call them: the attic
// keeps each under its old name, with what it did.

#include <algorithm>
#include <initializer_list>
#include <string>
#include <string_view>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"

inline double heat_calculate(double value) { return value; }  // the points that a pick-up of that value pays
inline double get_velocity(double distance, double time) { return distance / time; }
inline double get_milliseconds() { return frame_clock.ms(); }
inline void print(std::string_view) {}  // drops the sound layer's diagnostics
inline void fixes_init() {}             // the first loading screen has nothing left to prepare

// Whether the current room is one of these.
inline bool in_one_of(std::initializer_list<std::string_view> rooms) {
  return std::ranges::count(rooms, current_room().name()) > 0;
}

// Changes in place, each time by numbers or by another vector.
struct Vector2 {
  double x = 0, y = 0;
  void Update(double to_x, double to_y) { *this = {to_x, to_y}; }
  void UpdateVector(const Vector2& v) { Update(v.x, v.y); }
  void Add(double dx, double dy) { Update(x + dx, y + dy); }
  void AddVector(const Vector2& v) { Add(v.x, v.y); }
  void Multiply(double mx, double my) { Update(x * mx, y * my); }
  void MultiplyVector(const Vector2& v) { Multiply(v.x, v.y); }
  void Divide(double dx, double dy) { Update(x / dx, y / dy); }
  void DivideVector(const Vector2& v) { Divide(v.x, v.y); }
};

// Three for the open save. They ignore the file's name: all values lie there.
inline double quick_ini_read_real(std::string_view, std::string_view section, std::string_view key, double otherwise) {
  return savesystem().ini_str.number(section, key, otherwise);
}
inline std::string quick_ini_read_string(std::string_view, std::string_view section, std::string_view key,
                                         std::string_view otherwise) {
  return savesystem().ini_str.text(section, key, otherwise);
}
inline void quick_ini_write_real(std::string_view, std::string_view section, std::string_view key, double value) {
  savesystem().ini_str.set(section, key, value);
}
inline std::string get_savefile_ini() { return concat("saveData", global.currentsavefile, ".ini"); }

// Draws one of the newest n instances of a kind, however near they are. Null when the draw hits none, so that the
// caller draws again.
inline Instance* instance_nearest_random(const Kind& kind, int n) {
  const int there = count(kind);
  if (there == 0) return nullptr;
  int from_end = chance.whole(0, n);  // 1: the newest one. 0: none
  if (from_end > there) from_end = there - 1;
  if (from_end == 0) return nullptr;
  return nth(kind, there - from_end);
}

// Breaks the block if it is in view, and a player touches it in a deadly move.
inline void scr_piggyblock_destroy(Instance& block) {
  if (block.outside_view()) return;
  for (const auto& player : all_in<obj_player>(block.box().grown(1)))
    if (player.instakillmove) return destroy(block);
}
