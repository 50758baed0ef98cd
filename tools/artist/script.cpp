#include "script.h"

#include <lua.hpp>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace {

// ---- What sources call -------------------------------------------------------------------------

// The drawing that is being made, one for each thread
thread_local Drawing* drawing;
// Turns places of the source into pixels of the frame: (1, 0) lies at (xx, yx) from (x, y), and (0, 1) at (xy, yy).
struct Frame {
  double xx = 1, yx = 0, xy = 0, yy = 1, x = 0, y = 0;
};
thread_local std::vector<Frame> frames;

// A sixty-fourth of a pixel is exact enough, and the same on every machine.
float rounded(double value) { return static_cast<float>(std::round(value * 64) / 64); }

void add_path(Step::What what, std::initializer_list<double> places = {}) {
  Step step{.what = what, .numbers = {}};
  const Frame& frame = frames.back();
  const double* place = places.begin();
  for (std::size_t i = 0; i + 1 < places.size(); i += 2) {
    step.numbers[i] = rounded(place[i] * frame.xx + place[i + 1] * frame.xy + frame.x);
    step.numbers[i + 1] = rounded(place[i] * frame.yx + place[i + 1] * frame.yy + frame.y);
  }
  drawing->push_back(step);
}

void add_stroke(double width) {
  const Frame& frame = frames.back();
  const double scale = std::sqrt(std::abs(frame.xx * frame.yy - frame.xy * frame.yx));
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

// Adds a smooth curve through all places.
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
int cover(lua_State* lua) {
  static const char* const wheres[] = {"anywhere", "inside", "erase", nullptr};
  Step step{.what = Step::paint, .numbers = {}};
  step.where = static_cast<Step::Where>(luaL_checkoption(lua, 1, nullptr, wheres));
  step.colour = colour_of(lua, 2);
  step.shade = colour_of(lua, 3);
  step.numbers[1] = rounded(luaL_optnumber(lua, 4, 0));
  step.numbers[2] = rounded(luaL_optnumber(lua, 5, 0));
  step.outline = colour_of(lua, 6);
  step.numbers[0] = rounded(luaL_optnumber(lua, 7, 0));
  drawing->push_back(step);
  return 0;
}

// placed(x, y, angle, scale_x, scale_y, function, ...): what that draws lies there, turned clockwise
int placed(lua_State* lua) {
  const double x = luaL_checknumber(lua, 1), y = luaL_checknumber(lua, 2);
  const double angle = luaL_checknumber(lua, 3) * std::acos(-1) / 180;
  const double scale_x = luaL_checknumber(lua, 4), scale_y = luaL_checknumber(lua, 5);
  const Frame& f = frames.back();
  const double c = std::cos(angle), s = std::sin(angle);
  frames.push_back({(f.xx * c + f.xy * s) * scale_x, (f.yx * c + f.yy * s) * scale_x,
                    (f.xy * c - f.xx * s) * scale_y, (f.yy * c - f.yx * s) * scale_y,
                    f.xx * x + f.xy * y + f.x, f.yx * x + f.yy * y + f.y});
  lua_call(lua, lua_gettop(lua) - 6, 0);
  frames.pop_back();
  return 0;
}

// slanted(angle, function, ...): what that draws leans to the right, and stands where it stood
int slanted(lua_State* lua) {
  const double slant = std::tan(luaL_checknumber(lua, 1) * std::acos(-1) / 180);
  Frame frame = frames.back();
  frame.xy -= frame.xx * slant;
  frame.yy -= frame.yx * slant;
  frames.push_back(frame);
  lua_call(lua, lua_gettop(lua) - 2, 0);
  frames.pop_back();
  return 0;
}

// Makes `pairs` go through a table in the same order in each run, so that the pictures stay the same. Refuses a second
// drawing of a sprite.
const char* const rules = R"(function pairs(t)
  local keys, i = {}, 0
  for key in next, t do keys[#keys + 1] = key end
  table.sort(keys, function(a, b) return type(a) == type(b) and a < b or type(a) < type(b) end)
  return function() i = i + 1 return keys[i], t[keys[i]] end
end

local drawn = {}
pictures = setmetatable({}, {__index = drawn, __newindex = function(_, name, draw)
  if drawn[name] and draw then error(name .. " is drawn twice", 2) end
  drawn[name] = draw
end}))";

constexpr luaL_Reg functions[] = {{"ellipse", ellipse}, {"polygon", polygon}, {"blob", blob}, {"line", line},
                                  {"bend", bend},       {"cover", cover},     {"placed", placed}, {"slanted", slanted}};

[[noreturn]] void fail(lua_State* lua) { throw std::runtime_error(lua_tostring(lua, -1)); }

// Adds to a fault the lines of the sources that called, not only the helper that found it.
int explain(lua_State* lua) {
  std::string text = luaL_tolstring(lua, 1, nullptr);
  lua_Debug called;
  for (int level = 1; lua_getstack(lua, level, &called); ++level) {
    lua_getinfo(lua, "Sl", &called);
    const std::string place = std::string(called.short_src) + ":" + std::to_string(called.currentline);
    if (called.currentline > 0 && called.short_src[0] != '[' && text.find(place) == text.npos)
      text += "\n  called at " + place;
  }
  lua_pushstring(lua, text.c_str());
  return 1;
}

// All files with this ending. Those in subfolders come last.
std::vector<std::string> files_in(const std::string& folder, std::string_view extension) {
  std::vector<std::string> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == extension) files.push_back(entry.path().string());
  std::ranges::sort(files, {}, [](const std::string& file) { return std::pair(std::ranges::count(file, '/'), file); });
  return files;
}

}  // namespace

// ---- Sources and table -------------------------------------------------------------------------

Script::Script(const std::string& folder) : lua_(luaL_newstate(), lua_close) {
  lua_State* lua = lua_.get();
  for (luaL_Reg library : {luaL_Reg{"_G", luaopen_base}, {"table", luaopen_table}, {"string", luaopen_string},
                           {"math", luaopen_math}, {"utf8", luaopen_utf8}}) {
    luaL_requiref(lua, library.name, library.func, 1);
    lua_pop(lua, 1);
  }
  lua_getglobal(lua, "math");  // every build draws the same: chance is a function of art/shapes.lua
  for (const char* name : {"random", "randomseed"}) {
    lua_pushnil(lua);
    lua_setfield(lua, -2, name);
  }
  lua_pop(lua, 1);
  for (const luaL_Reg& function : functions) lua_register(lua, function.name, function.func);

  if (luaL_dostring(lua, rules)) fail(lua);
  lua_newtable(lua);
  lua_setglobal(lua, "sprites");
  for (const std::string& table : files_in(folder, ".tsv")) read_table(table);
  std::ostringstream english;  // for words_of() in art/props.lua: signs use the game's own texts
  english << std::ifstream(folder + "/../lang/english.txt", std::ios::binary).rdbuf();
  lua_pushstring(lua, english.str().c_str());
  lua_setglobal(lua, "english");
  files_ = files_in(folder, ".lua");
  for (const std::string& file : files_) run(file);
  find_rows();
}

void Script::run(const std::string& file) {
  lua_State* lua = lua_.get();
  lua_pushcfunction(lua, explain);
  constexpr int place_of_explain = -2;  // below the file's own function
  if (luaL_loadfilex(lua, file.c_str(), "t") || lua_pcall(lua, 0, 0, place_of_explain)) fail(lua);
  lua_pop(lua, 1);
}

static std::vector<std::string> cells_of(const std::string& line) {
  std::vector<std::string> cells;
  std::istringstream parts(line);
  for (std::string cell; std::getline(parts, cell, '\t');) cells.push_back(cell);
  return cells;
}

// Pushes a row as a table with a field for each column. "origin" also gives origin_x and origin_y.
static void push_row(lua_State* lua, const std::vector<std::string>& columns, const std::vector<std::string>& cells) {
  auto set_number = [&](const char* field, const char* digits) {
    lua_pushinteger(lua, std::atoi(digits));
    lua_setfield(lua, -2, field);
  };
  lua_newtable(lua);
  for (std::size_t i = 0; i < cells.size(); ++i) {
    const std::string &column = columns[i], &cell = cells[i];
    if (column == "frames" || column == "width" || column == "height") {
      set_number(column.c_str(), cell.c_str());
      continue;
    }
    lua_pushstring(lua, cell.c_str());
    lua_setfield(lua, -2, column.c_str());
    if (column != "origin") continue;
    set_number("origin_x", cell.c_str());
    set_number("origin_y", cell.c_str() + cell.find(',') + 1);
  }
}

// Adds a table's rows to the global `sprites`, each by its name and by its number.
void Script::read_table(const std::string& file) {
  lua_State* lua = lua_.get();
  std::ifstream in(file);
  std::string line;
  std::getline(in, line);
  const std::vector<std::string> columns = cells_of(line);
  lua_getglobal(lua, "sprites");
  for (lua_Integer number = luaL_len(lua, -1) + 1; std::getline(in, line); ++number) {
    const std::vector<std::string> cells = cells_of(line);
    if (cells.empty() || cells.size() > columns.size()) throw std::runtime_error(file + ": \"" + line + "\" is no row");
    if (lua_getfield(lua, -1, cells[0].c_str()) != LUA_TNIL)
      throw std::runtime_error(file + ": " + cells[0] + " is there already");
    lua_pop(lua, 1);
    push_row(lua, columns, cells);
    lua_pushvalue(lua, -1);
    lua_setfield(lua, -3, cells[0].c_str());
    lua_seti(lua, -2, number);
  }
  lua_pop(lua, 1);
}

void Script::find_rows() {
  lua_State* lua = lua_.get();
  lua_getglobal(lua, "pictures");
  lua_getglobal(lua, "sprites");
  for (int number = 1; lua_geti(lua, -1, number) == LUA_TTABLE; ++number) {
    auto text = [&](const char* field) {
      lua_getfield(lua, -1, field);
      const char* value = lua_tostring(lua, -1);
      std::string copy = value ? value : "";
      lua_pop(lua, 1);
      return copy;
    };
    auto value = [&](const char* field, int otherwise) {
      const std::string digits = text(field);
      return digits.empty() ? otherwise : std::atoi(digits.c_str());
    };
    Row row{text("name"), text("group"), value("frames", 1), value("width", 0), value("height", 0),
            value("origin_x", 0), value("origin_y", 0)};
    row.margin = value("margin", row.width >= 480 && row.height >= 270 ? 0 : row.margin);
    row.whole = value("whole", 0);
    const bool unseen = value("unseen", 0);
    lua_pop(lua, 1);
    const bool drawn = lua_getfield(lua, -2, row.name.c_str()) == LUA_TFUNCTION;
    lua_pop(lua, 1);
    if (drawn) rows_.push_back(std::move(row));
    else if (!unseen) missing_.push_back(row.name);
  }
  lua_pop(lua, 3);
}

std::string Script::place_of(const std::string& sprite) const {
  for (const std::string& file : files_) {
    std::ifstream in(file);
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
      const std::size_t from = std::min(line.find_first_not_of(' '), line.size()), equals = line.find(" = ", from);
      if (equals == line.npos) continue;
      std::string name = line.substr(from, equals - from);  // of a row, or pictures.spr_door
      std::erase_if(name, [](char letter) { return letter == '[' || letter == ']' || letter == '"'; });
      name = name.substr(name.find('.') + 1);
      if (!name.empty() && (name == sprite || sprite.ends_with("_" + name)))
        return file + ":" + std::to_string(number) + ": ";
    }
  }
  return "";
}

std::vector<Drawing> Script::draw(const Row& row) {
  lua_State* lua = lua_.get();
  std::vector<Drawing> drawings(static_cast<std::size_t>(row.frames));
  lua_pushcfunction(lua, explain);
  lua_getglobal(lua, "pictures");
  for (int frame = 0; frame < row.frames; ++frame) {
    drawing = &drawings[static_cast<std::size_t>(frame)];
    frames = {{.x = double(row.origin_x), .y = double(row.origin_y)}};
    lua_getfield(lua, -1, row.name.c_str());
    lua_pushinteger(lua, frame);
    lua_getglobal(lua, "sprites");
    lua_getfield(lua, -1, row.name.c_str());
    lua_remove(lua, -2);
    constexpr int place_of_explain = -5;  // below `pictures`, the drawing function and its two arguments
    if (lua_pcall(lua, 2, 0, place_of_explain))
      throw std::runtime_error(place_of(row.name) + row.name + ": " + lua_tostring(lua, -1));
  }
  lua_pop(lua, 2);
  return drawings;
}

std::set<std::string> Script::people_in(const Row& row) {
  lua_State* lua = lua_.get();
  lua_newtable(lua);
  lua_setglobal(lua, "people_seen");
  draw(row);
  std::set<std::string> people;
  lua_getglobal(lua, "people_seen");
  for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) people.insert(lua_tostring(lua, -2));
  lua_pop(lua, 1);
  return people;
}
