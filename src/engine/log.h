#pragma once
// The log: faults, and lines for developers. The game writes to it with `complain` and `trace` of frame/texts.h.

#include <string_view>

void log_line(std::string_view fault);   // shown on the terminal, once for each text
void debug_line(std::string_view line);  // shown after `show_debug_log(true)` only
void show_debug_log(bool shown);

// A test or a tool may listen. It gets every line each time, whether the terminal shows it or not.
using LogListener = void (*)(std::string_view line);
void set_log_listener(LogListener listener);    // nullptr: nobody
void set_fault_listener(LogListener listener);  // the same without the lines for developers
