#pragma once
// Reads art/sprites.tsv and its kind for the sources.

#include <string>

struct lua_State;

// Adds a table's rows to Lua's global `sprites`, each by its name and by its number. Throws a std::runtime_error.
void add_sprites(lua_State* lua, const std::string& file);
