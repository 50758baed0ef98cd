#pragma once
// Small functions and a vector that earlier versions of the game used.

#include <string_view>

#include "engine/world.h"

inline double heat_calculate(double value) { return value; }  // the points that a pick-up of that value pays
inline double get_velocity(double distance, double time) { return distance / time; }
inline double get_milliseconds() { return frame_clock.ms(); }
inline void print(std::string_view) {}  // drops the sound layer's diagnostics
inline void fixes_init() {}             // the first loading screen has nothing left to prepare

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
