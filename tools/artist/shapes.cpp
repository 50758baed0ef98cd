#include "shapes.h"

#include <lua.hpp>

#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

namespace {

// The drawing that is being made, one for each thread
thread_local Drawing* drawing;

// Turns places of the source into pixels of the frame.
struct Axes {
  Point right{1, 0}, down{0, 1};  // where a step to the right leads, and one down
  Point origin;

  Point step(Point by) const { return {by.x * right.x + by.y * down.x, by.x * right.y + by.y * down.y}; }
  Point place(Point at) const {
    const Point way = step(at);
    return {way.x + origin.x, way.y + origin.y};
  }
  // Axes whose own steps and origin count along these
  Axes with(const Axes& inner) const { return {step(inner.right), step(inner.down), place(inner.origin)}; }
};
thread_local std::vector<Axes> axes;  // the last ones count

// A sixty-fourth of a pixel is exact enough, and the same on every machine.
float rounded(double value) { return static_cast<float>(std::round(value * 64) / 64); }

void add_path(Step::What what, std::initializer_list<double> places = {}) {
  Step step{.what = what, .numbers = {}};
  for (std::size_t i = 0; i + 1 < places.size(); i += 2) {
    const Point at = axes.back().place({places.begin()[i], places.begin()[i + 1]});
    step.numbers[i] = rounded(at.x);
    step.numbers[i + 1] = rounded(at.y);
  }
  drawing->push_back(step);
}

void add_stroke(double width) {
  const auto& [right, down, origin] = axes.back();
  const double scale = std::sqrt(std::abs(right.x * down.y - down.x * right.y));
  drawing->push_back({.what = Step::stroke, .numbers = {rounded(width * scale)}});
}

// The numbers from an argument on: x, y, x, y ...
std::vector<double> places(lua_State* lua, int from) {
  std::vector<double> numbers;
  for (int i = from; i <= lua_gettop(lua); ++i) numbers.push_back(luaL_checknumber(lua, i));
  if (numbers.size() < 4 || numbers.size() % 2) luaL_error(lua, "places are pairs of numbers, at least two");
  return numbers;
}

// ellipse(x, y, half its width, half its height)
int ellipse(lua_State* lua) {
  constexpr double k = 0.5523;  // bends a curve into a quarter of a circle
  const double x = luaL_checknumber(lua, 1), y = luaL_checknumber(lua, 2);
  const double rx = luaL_checknumber(lua, 3), ry = luaL_optnumber(lua, 4, rx);
  add_path(Step::move, {x + rx, y});
  add_path(Step::curve, {x + rx, y + k * ry, x + k * rx, y + ry, x, y + ry});
  add_path(Step::curve, {x - k * rx, y + ry, x - rx, y + k * ry, x - rx, y});
  add_path(Step::curve, {x - rx, y - k * ry, x - k * rx, y - ry, x, y - ry});
  add_path(Step::curve, {x + k * rx, y - ry, x + rx, y - k * ry, x + rx, y});
  add_path(Step::close);
  add_path(Step::fill);
  return 0;
}

void add_lines(const std::vector<double>& at) {
  add_path(Step::move, {at[0], at[1]});
  for (std::size_t i = 2; i < at.size(); i += 2) add_path(Step::line, {at[i], at[i + 1]});
}

// Adds a smooth curve through all places: a Catmull-Rom spline, in pieces that Cairo knows.
void add_bends(const std::vector<double>& at, bool closed) {
  const int count = static_cast<int>(at.size() / 2);
  auto place = [&](int i) {
    i = closed ? (i + count) % count : std::clamp(i, 0, count - 1);
    return std::pair(at[2 * i], at[2 * i + 1]);
  };
  add_path(Step::move, {at[0], at[1]});
  for (int i = 0; i < count - !closed; ++i) {
    const auto [ax, ay] = place(i - 1);
    const auto [bx, by] = place(i);
    const auto [cx, cy] = place(i + 1);
    const auto [dx, dy] = place(i + 2);
    add_path(Step::curve, {bx + (cx - ax) / 6, by + (cy - ay) / 6, cx - (dx - bx) / 6, cy - (dy - by) / 6, cx, cy});
  }
}

// polygon(x, y, x, y, ...)
int polygon(lua_State* lua) {
  add_lines(places(lua, 1));
  add_path(Step::close);
  add_path(Step::fill);
  return 0;
}
// blob(x, y, x, y, ...): a soft shape through these places
int blob(lua_State* lua) {
  add_bends(places(lua, 1), true);
  add_path(Step::close);
  add_path(Step::fill);
  return 0;
}
// line(width, x, y, x, y, ...)
int line(lua_State* lua) {
  add_lines(places(lua, 2));
  add_stroke(luaL_checknumber(lua, 1));
  return 0;
}
// bend(width, x, y, x, y, ...): the same, softly
int bend(lua_State* lua) {
  add_bends(places(lua, 2), false);
  add_stroke(luaL_checknumber(lua, 1));
  return 0;
}

Colour colour_of(lua_State* lua, int argument) {
  if (lua_isnoneornil(lua, argument)) return {0, 0, 0, 0};
  std::string name = luaL_checkstring(lua, argument);
  if (name[0] != '#') {
    lua_getglobal(lua, "colours");
    if (lua_getfield(lua, -1, name.c_str()) != LUA_TSTRING) luaL_error(lua, "there is no colour \"%s\"", name.c_str());
    name = lua_tostring(lua, -1);
    lua_pop(lua, 2);
  }
  unsigned values[] = {0, 0, 0, 255};
  if (std::sscanf(name.c_str(), "#%2x%2x%2x%2x", &values[0], &values[1], &values[2], &values[3]) < 3)
    luaL_error(lua, "\"%s\" is no colour", name.c_str());
  auto part = [&](int i) { return static_cast<std::uint8_t>(values[i]); };
  return {part(0), part(1), part(2), part(3)};
}

// cover(where, colour, shade, shade's way x, y, outline's colour, its thickness): paints the shape so far
//
//   cover("anywhere", "red", "dark", 2, 3, "ink", 1.5)
int cover(lua_State* lua) {
  static const char* const wheres[] = {"anywhere", "inside", "erase", nullptr};
  Step step{.what = Step::paint, .numbers = {}};
  step.where = static_cast<Step::Where>(luaL_checkoption(lua, 1, nullptr, wheres));
  step.colour = colour_of(lua, 2);
  step.shade = colour_of(lua, 3);
  step.numbers[Step::shade_x] = rounded(luaL_optnumber(lua, 4, 0));
  step.numbers[Step::shade_y] = rounded(luaL_optnumber(lua, 5, 0));
  step.outline = colour_of(lua, 6);
  step.numbers[Step::thickness] = rounded(luaL_optnumber(lua, 7, 0));
  drawing->push_back(step);
  return 0;
}

// Calls the function at this place among the arguments, with all that follow it.
void call_function_at(lua_State* lua, int argument) { lua_call(lua, lua_gettop(lua) - argument, 0); }

// placed(x, y, angle, scale_x, scale_y, function, ...): what that draws lies there, turned clockwise
int placed(lua_State* lua) {
  const double x = luaL_checknumber(lua, 1), y = luaL_checknumber(lua, 2);
  const double angle = luaL_checknumber(lua, 3) * std::acos(-1) / 180;
  const double scale_x = luaL_checknumber(lua, 4), scale_y = luaL_checknumber(lua, 5);
  const double c = std::cos(angle), s = std::sin(angle);
  Axes turned = axes.back().with({.right = {c, s}, .down = {-s, c}, .origin = {x, y}});
  turned.right = {turned.right.x * scale_x, turned.right.y * scale_x};
  turned.down = {turned.down.x * scale_y, turned.down.y * scale_y};
  axes.push_back(turned);
  call_function_at(lua, 6);
  axes.pop_back();
  return 0;
}

// slanted(angle, function, ...): what that draws leans to the right, and stands where it stood
int slanted(lua_State* lua) {
  const double slant = std::tan(luaL_checknumber(lua, 1) * std::acos(-1) / 180);
  axes.push_back(axes.back().with({.down = {-slant, 1}}));
  call_function_at(lua, 2);
  axes.pop_back();
  return 0;
}

constexpr luaL_Reg functions[] = {{"ellipse", ellipse}, {"polygon", polygon}, {"blob", blob}, {"line", line},
                                  {"bend", bend},       {"cover", cover},     {"placed", placed}, {"slanted", slanted}};

}  // namespace

void add_shapes(lua_State* lua) {
  for (const luaL_Reg& function : functions) lua_register(lua, function.name, function.func);
}

void draw_into(Drawing& list, double origin_x, double origin_y) {
  drawing = &list;
  axes = {{.origin = {origin_x, origin_y}}};
}
