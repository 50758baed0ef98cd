#pragma once
// The log. Code of the game writes to it with `complain` and `trace`, see frame/texts.h.

#include <string_view>

// The log goes to the terminal: each fault once, lines for debugging only after `show_debug_log`. A listener
// (a test, a tool) gets every fault each time, and every line for debugging unless it wants faults only.
void log_line(std::string_view fault);
void debug_line(std::string_view line);
void show_debug_log(bool shown);
void set_log_listener(void (*listener)(std::string_view line), bool faults_only = false);
