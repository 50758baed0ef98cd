#include "frame/utilities.h"

#include <numbers>

double Approach(double value, double target, double step) {
  return value < target ? std::min(value + step, target) : std::max(value - step, target);
}

double wrap(double value, double min, double max) {
  const bool is_place = value == std::floor(value);
  const double end = is_place ? max + 1 : max;  // 0 to 2 are three places, but two degrees
  return end > min ? cycle(value, min, end) : value;
}

double cycle(double value, double min, double max) {
  double rest = std::fmod(value - min, max - min);
  if (rest < 0) rest = rest + max - min;  // `fmod` keeps the sign
  return min + rest;
}

double angle_rotate(double angle, double target, double step) {
  const double turn = cycle(target - angle, -180, 180);
  if (turn < -step) return angle - step;
  if (turn > step) return angle + step;
  return target;
}

double Wave(double from, double to, double period, double offset, double ms) {
  const double half = (to - from) / 2;
  return from + half + half * std::sin(2 * std::numbers::pi * (ms / 1000 + period * offset) / period);
}

// A throw at the angle a rises by across * tan(a) - gravity * across^2 / (2 * speed^2 * cos(a)^2). Solved for a, that
// has two solutions, a low and a high throw, or none if the point is out of reach.
double get_projectile_angle(double x1, double y1, double x2, double y2, double speed, double gravity) {
  const double across = std::floor(x2 - x1), up = -std::floor(y2 - y1);  // whole pixels
  const double v2 = speed * speed;
  const double root = v2 * v2 - gravity * (gravity * across * across + 2 * v2 * up);
  const bool is_out_of_reach = root <= 0;
  if (is_out_of_reach) return across > 0 ? 45 : 135;  // the angle of the farthest throw
  if (across == 0) return 90;
  constexpr double degree = std::numbers::pi / 180;
  const double angle = std::atan((v2 + std::sqrt(root)) / (gravity * across)) / degree;
  return across < 0 ? angle - 180 : angle;
}

bool point_in_camera(double x, double y) { return point_in_camera_ext(x, y, 0, 0); }
bool point_in_camera_ext(double x, double y, double margin_x, double margin_y) {
  const bool is_in_width = x >= view.x - margin_x && x <= view.x + view.width + margin_x;
  const bool is_in_height = y >= view.y - margin_y && y <= view.y + view.height + margin_y;
  return is_in_width && is_in_height;
}
