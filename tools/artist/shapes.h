#pragma once
// The functions with which the sources in art/ draw. art/shapes.lua builds on them.

#include "drawing.h"

struct lua_State;

void add_shapes(lua_State* lua);  // makes the functions known to the sources

// From now on, the sources that this thread runs draw into `drawing`. Their places count from the origin, in pixels.
void draw_into(Drawing& drawing, double origin_x, double origin_y);
