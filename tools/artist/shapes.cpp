#include "shapes.h"

#include <lua.hpp>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <string>
#include <vector>

namespace {

// The drawing that is being made, one for each thread
thread_local Drawing* drawing;

// ---- Places ------------------------------------------------------------------------------------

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
  Axes scaled(double x, double y) const { return {{right.x * x, right.y * x}, {down.x * y, down.y * y}, origin}; }
};
thread_local std::vector<Axes> axes;  // one more within each `placed` and `slanted`; the last ones count

// A sixty-fourth of a pixel is exact enough, and the same on every machine.
float rounded(double value) { return static_cast<float>(std::round(value * 64) / 64); }

// ---- Shapes ------------------------------------------------------------------------------------

void add_path(Step::What what, std::initializer_list<Point> points = {}) {
  Step step{.what = what, .numbers = {}};
  float* number = step.numbers;
  for (const Point& point : points) {
    const Point at = axes.back().place(point);
    *number++ = rounded(at.x);
    *number++ = rounded(at.y);
  }
  drawing->push_back(step);
}

// Closes the path, and adds its inside to the shape.
void add_inside() {
  add_path(Step::close);
  add_path(Step::fill);
}

void add_stroke(double width) {
  const auto& [right, down, origin] = axes.back();
  const double scale = std::sqrt(std::abs(right.x * down.y - down.x * right.y));
  drawing->push_back({.what = Step::stroke, .numbers = {rounded(width * scale)}});
}

// ellipse(x, y, half its width, half its height)
int ellipse(lua_State* lua) {
  constexpr double pull = 0.5523;  // bends a curve into a quarter of a circle
  const double x = luaL_checknumber(lua, 1), y = luaL_checknumber(lua, 2);
  const double rx = luaL_checknumber(lua, 3), ry = luaL_optnumber(lua, 4, rx);
  const double bx = pull * rx, by = pull * ry;
  add_path(Step::move, {{x + rx, y}});
  add_path(Step::curve, {{x + rx, y + by}, {x + bx, y + ry}, {x, y + ry}});
  add_path(Step::curve, {{x - bx, y + ry}, {x - rx, y + by}, {x - rx, y}});
  add_path(Step::curve, {{x - rx, y - by}, {x - bx, y - ry}, {x, y - ry}});
  add_path(Step::curve, {{x + bx, y - ry}, {x + rx, y - by}, {x + rx, y}});
  add_inside();
  return 0;
}

// The arguments from this one on: x, y, x, y ...
std::vector<Point> points_from(lua_State* lua, int argument) {
  const int last = lua_gettop(lua), numbers = last - argument + 1;
  if (numbers < 4 || numbers % 2 != 0) luaL_error(lua, "places are pairs of numbers, at least two");
  std::vector<Point> points;
  for (int i = argument; i < last; i += 2) points.push_back({luaL_checknumber(lua, i), luaL_checknumber(lua, i + 1)});
  return points;
}

void add_lines(const std::vector<Point>& points) {
  add_path(Step::move, {points[0]});
  for (std::size_t i = 1; i < points.size(); ++i) add_path(Step::line, {points[i]});
}

// Adds a smooth curve through all points: a Catmull-Rom spline, in pieces that Cairo knows.
void add_bends(const std::vector<Point>& points, bool closed) {
  const int count = static_cast<int>(points.size());
  const auto point = [&](int i) { return points[closed ? (i + count) % count : std::clamp(i, 0, count - 1)]; };
  const int pieces = closed ? count : count - 1;
  add_path(Step::move, {points[0]});
  for (int i = 0; i < pieces; ++i) {
    const Point before = point(i - 1), from = point(i), to = point(i + 1), after = point(i + 2);
    add_path(Step::curve, {{from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6},
                           {to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6},
                           to});
  }
}

// polygon(x, y, x, y, ...)
int polygon(lua_State* lua) {
  add_lines(points_from(lua, 1));
  add_inside();
  return 0;
}
// blob(x, y, x, y, ...): a soft shape through these places
int blob(lua_State* lua) {
  add_bends(points_from(lua, 1), /*closed*/ true);
  add_inside();
  return 0;
}
// line(width, x, y, x, y, ...)
int line(lua_State* lua) {
  add_lines(points_from(lua, 2));
  add_stroke(luaL_checknumber(lua, 1));
  return 0;
}
// bend(width, x, y, x, y, ...): the same, softly
int bend(lua_State* lua) {
  add_bends(points_from(lua, 2), /*closed*/ false);
  add_stroke(luaL_checknumber(lua, 1));
  return 0;
}

// ---- Paint -------------------------------------------------------------------------------------

// The colour that an argument names: one of art/colours.lua, "#rrggbb" or "#rrggbbaa". A missing one is transparent.
Colour colour_of(lua_State* lua, int argument) {
  if (lua_isnoneornil(lua, argument)) return {0, 0, 0, 0};
  std::string name = luaL_checkstring(lua, argument);
  if (name[0] != '#') {
    lua_getglobal(lua, "colours");
    if (lua_getfield(lua, -1, name.c_str()) != LUA_TSTRING) luaL_error(lua, "there is no colour \"%s\"", name.c_str());
    name = lua_tostring(lua, -1);
    lua_pop(lua, 2);
  }
  unsigned r = 0, g = 0, b = 0, a = 255;
  if (std::sscanf(name.c_str(), "#%2x%2x%2x%2x", &r, &g, &b, &a) < 3)
    luaL_error(lua, "\"%s\" is no colour", name.c_str());
  const auto byte = [](unsigned value) { return static_cast<std::uint8_t>(value); };
  return {byte(r), byte(g), byte(b), byte(a)};
}

// cover(where, colour, shade, shade's way x, y, outline's colour, its thickness): paints the shape so far
//
//   cover("anywhere", "red", "dark", 2, 3, "ink", 1.5)
int cover(lua_State* lua) {
  static const char* const wheres[] = {"anywhere", "inside", "erase", nullptr};  // as in Step::Where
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

// ---- Drawings that lie elsewhere, turned, scaled or slanted ------------------------------------

// Calls the function at this place among the arguments, with all that follow it. What that draws lies along `changed`.
int draw_along(const Axes& changed, lua_State* lua, int function) {
  axes.push_back(changed);
  lua_call(lua, lua_gettop(lua) - function, 0);
  axes.pop_back();
  return 0;
}

double radians(lua_State* lua, int argument) { return luaL_checknumber(lua, argument) * std::acos(-1) / 180; }

// placed(x, y, angle, scale_x, scale_y, function, ...): what that draws lies there, turned clockwise
int placed(lua_State* lua) {
  const double x = luaL_checknumber(lua, 1), y = luaL_checknumber(lua, 2);
  const double angle = radians(lua, 3), c = std::cos(angle), s = std::sin(angle);
  const double scale_x = luaL_checknumber(lua, 4), scale_y = luaL_checknumber(lua, 5);
  const Axes turned = axes.back().with({.right = {c, s}, .down = {-s, c}, .origin = {x, y}});
  return draw_along(turned.scaled(scale_x, scale_y), lua, 6);
}

// slanted(angle, function, ...): what that draws leans to the right, and stands where it stood
int slanted(lua_State* lua) {
  const double slant = std::tan(radians(lua, 1));
  return draw_along(axes.back().with({.down = {-slant, 1}}), lua, 2);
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
