#pragma once
// The system's side of the engine, written with SDL in the files *_sdl.cpp. The game never includes this.

#include <string>

#include "engine/input.h"

namespace platform {

// Opens a GL context (3.3 core, or ES 3.0) on the main thread, if none is open. Without a window it belongs to a hidden
// surface, which needs no display. False if the system has none.
bool open_context();
void show_picture();  // makes visible what was drawn; waits for the display when vsync is on

void take_events();            // gathers what the system has reported since the last call
input::Snapshot take_input();  // for the next frame, with all presses since the last call

// The functions of the same names in input.h call these.
void rumble(int slot, double left, double right);
std::string pad_name(int slot);
void show_keyboard(bool shown);

}  // namespace platform
