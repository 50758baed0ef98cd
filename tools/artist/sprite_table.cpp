/*
 * Reads tab-separated text whose first line names the columns, and makes a Lua table of each
 * further line. Cells belong to columns by their position, and the first cell is the name under
 * which the row is stored. Numbers go on from the rows already in `sprites`, so several files can
 * be added one after another.
 */
#include "sprite_table.h"

#include <lua.hpp>

#include <cstdio>
#include <cstdlib>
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
  lua_newtable(lua);
  for (std::size_t i = 0; i < cells.size(); ++i) {
    const std::string &column = columns[i], &cell = cells[i];
    const bool is_number = column == "frames" || column == "width" || column == "height";
    if (is_number) lua_pushinteger(lua, std::atoi(cell.c_str()));
    else lua_pushstring(lua, cell.c_str());
    lua_setfield(lua, -2, column.c_str());
    if (column != "origin") continue;
    int x = 0, y = 0;
    // "12,34" gives 12 and 34; what cannot be read stays 0.
    std::sscanf(cell.c_str(), "%d,%d", &x, &y);
    lua_pushinteger(lua, x);
    lua_setfield(lua, -2, "origin_x");
    lua_pushinteger(lua, y);
    lua_setfield(lua, -2, "origin_y");
  }
}

void add_sprites(lua_State* lua, const std::string& file) {
  std::ifstream in(file);
  std::string line;
  std::getline(in, line);
  const Cells columns = cells_of(line);
  lua_getglobal(lua, "sprites");
  for (lua_Integer number = luaL_len(lua, -1) + 1; std::getline(in, line); ++number) {
    const Cells cells = cells_of(line);
    // A short row is allowed and lacks its last fields; a longer one would read past the columns.
    if (cells.empty() || cells.size() > columns.size()) throw std::runtime_error(file + ": \"" + line + "\" is no row");
    const std::string& name = cells[0];
    const bool is_known = lua_getfield(lua, -1, name.c_str()) != LUA_TNIL;
    lua_pop(lua, 1);
    if (is_known) throw std::runtime_error(file + ": " + name + " is there already");
    push_row(lua, columns, cells);
    // Both stores below take a value off the stack, so the row is needed twice.
    lua_pushvalue(lua, -1);
    lua_setfield(lua, -3, name.c_str());  // sprites[name] = row
    lua_seti(lua, -2, number);            // sprites[number] = row
  }
  lua_pop(lua, 1);
}
