#pragma once
// Gives the sources the tables of sprites: art/sprites.tsv, and those of single levels.

#include <string>

struct lua_State;

// Adds a table's rows to Lua's global `sprites`, each by its name and by its number. Throws a std::runtime_error.
void add_sprites(lua_State* lua, const std::string& file);
