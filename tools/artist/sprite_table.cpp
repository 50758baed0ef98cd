#include "sprite_table.h"

#include <lua.hpp>

#include <fstream>
#include <sstream>
#include <stdexcept>
#include <vector>

using Cells = std::vector<std::string>;

static Cells cells_of(const std::string& line) {
  Cells cells;
  std::istringstream parts(line);
  for (std::string cell; std::getline(parts, cell, '\t');) cells.push_back(cell);
  return cells;
}

// Pushes a row as a table with a field for each column. "origin" also gives origin_x and origin_y.
static void push_row(lua_State* lua, const Cells& columns, const Cells& cells) {
  auto set_number = [&](const std::string& field, const std::string& digits) {
    lua_pushinteger(lua, std::atoi(digits.c_str()));
    lua_setfield(lua, -2, field.c_str());
  };
  lua_newtable(lua);
  for (std::size_t i = 0; i < cells.size(); ++i) {
    const std::string &column = columns[i], &cell = cells[i];
    if (column == "frames" || column == "width" || column == "height") {
      set_number(column, cell);
      continue;
    }
    lua_pushstring(lua, cell.c_str());
    lua_setfield(lua, -2, column.c_str());
    if (column != "origin") continue;
    const std::size_t comma = cell.find(',');
    set_number("origin_x", cell.substr(0, comma));
    set_number("origin_y", cell.substr(comma + 1));
  }
}

// Sets sprites[name] and sprites[number] to the row. The comments show Lua's stack after each line.
static void store_row(lua_State* lua, const std::string& name, lua_Integer number) {  // sprites, row
  lua_pushvalue(lua, -1);                                                             // sprites, row, row
  lua_setfield(lua, -3, name.c_str());                                                // sprites, row
  lua_seti(lua, -2, number);                                                          // sprites
}

static bool has_field(lua_State* lua, const std::string& name) {  // of the table on top of the stack
  const bool has_it = lua_getfield(lua, -1, name.c_str()) != LUA_TNIL;
  lua_pop(lua, 1);
  return has_it;
}

void add_sprites(lua_State* lua, const std::string& file) {
  std::ifstream in(file);
  std::string line;
  std::getline(in, line);
  const Cells columns = cells_of(line);
  lua_getglobal(lua, "sprites");
  for (lua_Integer number = luaL_len(lua, -1) + 1; std::getline(in, line); ++number) {
    const Cells cells = cells_of(line);
    if (cells.empty() || cells.size() > columns.size()) throw std::runtime_error(file + ": \"" + line + "\" is no row");
    const std::string& name = cells[0];
    if (has_field(lua, name)) throw std::runtime_error(file + ": " + name + " is there already");
    push_row(lua, columns, cells);
    store_row(lua, name, number);
  }
  lua_pop(lua, 1);
}
