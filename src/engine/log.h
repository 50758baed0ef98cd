#pragma once
// The log: faults, and traces for developers. The game writes to it with `complain` and `trace` of frame/texts.h.

#include <string_view>

void log_fault(std::string_view line);  // shown on the terminal, once for each text
void log_trace(std::string_view line);  // shown after `show_traces(true)` only
void show_traces(bool shown);

// A test or a tool may listen. It gets every line each time, whether the terminal shows it or not.
using LogListener = void (*)(std::string_view line);
void set_log_listener(LogListener listener);    // nullptr: nobody
void set_fault_listener(LogListener listener);  // gets the faults only
