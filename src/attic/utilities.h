#pragma once
// Small functions and a vector, which earlier plans offered to all code. Today's game does not call them: the attic
// keeps each under its old name, with what it did.

#include <string>
#include <string_view>

#include "engine/world.h"

inline double heat_calculate(double value) { return value; }  // the points that a pick-up of that value pays
inline double get_velocity(double distance, double time) { return distance / time; }
inline double get_milliseconds() { return frame_clock.ms(); }
inline void print(std::string_view) {}  // drops the sound layer's diagnostics
inline void fixes_init() {}             // the first loading screen has nothing left to prepare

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

// Read and write the open save, whatever `file` is called: all values lie there.
double quick_ini_read_real(std::string_view file, std::string_view section, std::string_view key, double otherwise);
std::string quick_ini_read_string(std::string_view file, std::string_view section, std::string_view key,
                                  std::string_view otherwise);
void quick_ini_write_real(std::string_view file, std::string_view section, std::string_view key, double value);
std::string get_savefile_ini();  // "saveData1.ini" of the current slot

// Draws one of the newest n instances of a kind, wherever they stand: the name promises too much. Null when the draw
// hits none, so that the caller draws again.
Instance* instance_nearest_random(const Kind& kind, int n);

// A block that a player breaks by touching it in a deadly move, as long as the block is in view.
void scr_piggyblock_destroy(Instance& block);
