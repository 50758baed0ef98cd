#include "script.h"

#include <lua.hpp>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <stdexcept>

#include "shapes.h"
#include "sprite_table.h"

namespace {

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

// Calls the function that lies below its arguments on the stack. After a fault, it returns false and leaves the text on
// top.
bool call(lua_State* lua, int arguments) {
  const int function = lua_gettop(lua) - arguments;
  lua_pushcfunction(lua, explain);
  lua_insert(lua, function);
  const bool succeeds = lua_pcall(lua, arguments, 0, function) == LUA_OK;
  lua_remove(lua, function);  // `explain`, which lay there
  return succeeds;
}

// Pushes a field of a global table.
void push_field(lua_State* lua, const char* table, const std::string& field) {
  lua_getglobal(lua, table);
  lua_getfield(lua, -1, field.c_str());
  lua_remove(lua, -2);
}

}  // namespace

// ---- Sources -----------------------------------------------------------------------------------

// Runs before all sources. Makes `pairs` go through a table in the same order each time, so that the pictures stay the
// same, refuses a second drawing of a sprite, and notes which line of a source has asked for it.
static const char* const prelude = R"(function pairs(t)
  local keys, i = {}, 0
  for key in next, t do keys[#keys + 1] = key end
  table.sort(keys, function(a, b) return type(a) == type(b) and a < b or type(a) < type(b) end)
  return function() i = i + 1 return keys[i], t[keys[i]] end
end

local drawn = {}
drawn_at = {}
pictures = setmetatable({}, {__index = drawn, __newindex = function(_, name, draw)
  if drawn[name] and draw then error(name .. " is drawn twice", 2) end
  drawn[name], drawn_at[name] = draw, place_in_source()
end}))";

// Gives Lua a table with the file and the line to which the running source has come. The helpers that it has called
// do not count.
static int place_in_source(lua_State* lua) {
  lua_Debug source;
  for (int level = 0; lua_getstack(lua, level, &source); ++level) lua_getinfo(lua, "Sl", &source);
  lua_newtable(lua);
  lua_pushstring(lua, source.source + 1);  // without Lua's "@"
  lua_setfield(lua, -2, "file");
  lua_pushinteger(lua, source.currentline);
  lua_setfield(lua, -2, "line");
  return 1;
}

// Every build draws the same, so chance is a function of art/shapes.lua, and `math` has none.
static void open_libraries(lua_State* lua) {
  for (luaL_Reg library : {luaL_Reg{"_G", luaopen_base}, {"table", luaopen_table}, {"string", luaopen_string},
                           {"math", luaopen_math}, {"utf8", luaopen_utf8}}) {
    luaL_requiref(lua, library.name, library.func, 1);
    lua_pop(lua, 1);
  }
  lua_getglobal(lua, "math");
  for (const char* name : {"random", "randomseed"}) {
    lua_pushnil(lua);
    lua_setfield(lua, -2, name);
  }
  lua_pop(lua, 1);
}

// For words_of() in art/props.lua: signs use the game's own texts.
static void give_texts(lua_State* lua, const std::string& file) {
  std::ostringstream english;
  english << std::ifstream(file, std::ios::binary).rdbuf();
  lua_pushstring(lua, english.str().c_str());
  lua_setglobal(lua, "english");
}

// All files with this ending. Those in subfolders come last.
static std::vector<std::string> files_in(const std::string& folder, std::string_view extension) {
  std::vector<std::string> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == extension) files.push_back(entry.path().string());
  std::ranges::sort(files, {}, [](const std::string& file) { return std::pair(std::ranges::count(file, '/'), file); });
  return files;
}

Script::Script(const std::string& folder) : lua_(luaL_newstate(), lua_close) {
  lua_State* lua = lua_.get();
  open_libraries(lua);
  add_shapes(lua);
  lua_register(lua, "place_in_source", place_in_source);
  if (luaL_dostring(lua, prelude)) fail(lua);
  lua_newtable(lua);
  lua_setglobal(lua, "sprites");
  for (const std::string& table : files_in(folder, ".tsv")) add_sprites(lua, table);
  give_texts(lua, folder + "/../lang/english.txt");
  for (const std::string& file : files_in(folder, ".lua")) {
    const bool succeeds = luaL_loadfilex(lua, file.c_str(), "t") == LUA_OK && call(lua, 0);
    if (!succeeds) fail(lua);
  }
  find_rows();
}

// ---- Sprites and their drawings ----------------------------------------------------------------

// The fields of the table that lies on top of Lua's stack, and stays there
static std::string text_field(lua_State* lua, const char* name) {
  lua_getfield(lua, -1, name);
  const char* text = lua_tostring(lua, -1);
  const std::string copy = text ? text : "";
  lua_pop(lua, 1);
  return copy;
}
static int number_field(lua_State* lua, const char* name, int otherwise) {
  lua_getfield(lua, -1, name);
  const int number = lua_isnumber(lua, -1) ? static_cast<int>(lua_tonumber(lua, -1)) : otherwise;
  lua_pop(lua, 1);
  return number;
}

static Row top_row(lua_State* lua) {
  Row row{.name = text_field(lua, "name"),
          .group = text_field(lua, "group"),
          .frames = number_field(lua, "frames", 1),
          .width = number_field(lua, "width", 0),
          .height = number_field(lua, "height", 0),
          .origin_x = number_field(lua, "origin_x", 0),
          .origin_y = number_field(lua, "origin_y", 0)};
  constexpr int large_width = 480, large_height = 270;  // such as a background, which ends at its frame
  const bool is_large = row.width >= large_width && row.height >= large_height;
  row.margin = number_field(lua, "margin", is_large ? 0 : row.margin);
  row.whole = number_field(lua, "whole", 0);
  return row;
}

void Script::find_rows() {
  lua_State* lua = lua_.get();
  lua_getglobal(lua, "sprites");
  const lua_Integer count = luaL_len(lua, -1);
  for (lua_Integer number = 1; number <= count; ++number) {
    lua_geti(lua, -1, number);
    const Row row = top_row(lua);
    const bool unseen = number_field(lua, "unseen", 0);
    push_field(lua, "pictures", row.name);
    const bool is_drawn = lua_isfunction(lua, -1);
    lua_pop(lua, 2);  // what draws it, and the row
    if (is_drawn) rows_.push_back(row);
    else if (!unseen) missing_.push_back(row.name);
  }
  lua_pop(lua, 1);
}

// The name to which a line of a table gives a value: "door" in "door = {...}" or "["door"] = {...}". Empty if there is
// none.
static std::string name_given_in(const std::string& line) {
  const std::size_t from = std::min(line.find_first_not_of(' '), line.size());
  const std::size_t equals = line.find(" = ", from);
  if (equals == line.npos) return "";
  std::string name = line.substr(from, equals - from);
  std::erase_if(name, [](char letter) { return letter == '[' || letter == ']' || letter == '"'; });
  return name;
}

// Finds the line that draws the sprite. From a table with a row "door", a source draws every sprite that ends with
// "_door". If the table has no such row, this is the line where it begins.
std::string Script::place_of(const std::string& sprite) const {
  lua_State* lua = lua_.get();
  push_field(lua, "drawn_at", sprite);
  const std::string file = text_field(lua, "file");
  const int first = number_field(lua, "line", 0);
  lua_pop(lua, 1);
  std::ifstream in(file);
  std::string line;
  for (int number = 1; std::getline(in, line); ++number) {
    if (number < first) continue;
    if (number > first && !line.empty() && line[0] != ' ') break;  // the end of the table
    const std::string name = name_given_in(line);
    if (!name.empty() && sprite.ends_with("_" + name)) return file + ":" + std::to_string(number) + ": ";
  }
  return file + ":" + std::to_string(first) + ": ";
}

std::vector<Drawing> Script::draw(const Row& row) {
  lua_State* lua = lua_.get();
  std::vector<Drawing> drawings(static_cast<std::size_t>(row.frames));
  for (int frame = 0; frame < row.frames; ++frame) {
    draw_into(drawings[static_cast<std::size_t>(frame)], row.origin_x, row.origin_y);
    // Calls pictures[name](frame, sprites[name]).
    push_field(lua, "pictures", row.name);
    lua_pushinteger(lua, frame);
    push_field(lua, "sprites", row.name);
    const bool succeeds = call(lua, 2);
    if (!succeeds) throw std::runtime_error(place_of(row.name) + row.name + ": " + lua_tostring(lua, -1));
  }
  return drawings;
}

// art/person.lua notes in `people_seen` whom it draws.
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
