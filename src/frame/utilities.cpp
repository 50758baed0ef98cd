#include "frame/utilities.h"

#include <cstdio>
#include <numbers>

#include "global.h"

static constexpr double radian = std::numbers::pi / 180;

double Approach(double value, double target, double step) {
  return value < target ? std::min(value + step, target) : std::max(value - step, target);
}

double wrap(double value, double min, double max) {
  const bool whole = value == std::floor(value);
  const double turn = max - min + (whole ? 1 : 0);  // a whole number counts both ends
  if (turn <= 0) return value;
  if (value > max) return value - turn * std::ceil((value - max) / turn);
  if (value < min) return value + turn * std::ceil((min - value) / turn);
  return value;
}

double cycle(double value, double min, double max) {
  const double rest = std::fmod(value - min, max - min);
  return min + (rest < 0 ? rest + max - min : rest);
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

double get_projectile_angle(double x1, double y1, double x2, double y2, double speed, double gravity) {
  const double across = std::floor(x2 - x1), up = -std::floor(y2 - y1), v2 = speed * speed;
  const double root = v2 * v2 - gravity * (gravity * across * across + 2 * v2 * up);
  if (root <= 0) return across > 0 ? 45 : 135;
  if (across == 0) return 90;
  const double angle = std::atan((v2 + std::sqrt(root)) / (gravity * across)) / radian;
  return across < 0 ? angle - 180 : angle;
}

Shown::Shown(double number) {
  char digits[400];
  std::snprintf(digits, sizeof digits, number == std::floor(number) ? "%.0f" : "%.2f", number);
  assign(digits);
}

double number_within(double min, double max, const Ini& ini, std::string_view file, std::string_view section,
                     std::string_view key, double otherwise) {
  const double value = ini.number(section, key, NAN);
  if (value >= min && value <= max) return value;
  if (ini.has(section, key))
    complain(file, ": ", section, ", ", key, ": no such value: ", ini.text(section, key).substr(0, 40));
  return otherwise;
}

std::string embed_value_string(std::string text, const std::vector<Shown>& values) {
  std::size_t from = 0;  // behind the last value, which may contain a "%" itself
  for (const Shown& value : values) {
    const std::size_t gap = text.find('%', from);
    if (gap == std::string::npos) break;
    text.replace(gap, 1, value);
    from = gap + value.size();
  }
  return text;
}

std::vector<std::string> string_split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  std::string piece;
  for (char letter : text) {
    if (letter == separator)
      pieces.push_back(std::exchange(piece, {}));
    else
      piece += letter;
  }
  if (separator == ' ') pieces.push_back(piece);
  return pieces;
}

bool point_in_camera(double x, double y) { return point_in_camera_ext(x, y, 0, 0); }
bool point_in_camera_ext(double x, double y, double margin_x, double margin_y) {
  return x >= view.x - margin_x && x <= view.x + view.width + margin_x && y >= view.y - margin_y &&
         y <= view.y + view.height + margin_y;
}

bool is_holiday(int holiday) {
  if (global.holiday != holiday) return false;
  const auto& judged = global.game_judgement;
  const bool has_finished_game = std::count(judged.begin(), judged.end(), "none") < std::ssize(judged);
  return global.forcehalloween || has_finished_game;
}
