#include "engine/log.h"

#include <cstdio>
#include <set>
#include <string>

static LogListener log_listener = nullptr, fault_listener = nullptr;
void set_log_listener(LogListener listener) { log_listener = listener; }
void set_fault_listener(LogListener listener) { fault_listener = listener; }

static bool debug_log_shown = false;
void show_debug_log(bool shown) { debug_log_shown = shown; }

static void write_to_terminal(std::string_view line) {
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

void log_line(std::string_view fault) {
  static std::set<std::string> shown;
  const bool is_new = shown.emplace(fault).second;
  if (is_new) write_to_terminal(fault);
  for (const LogListener listener : {log_listener, fault_listener})
    if (listener) listener(fault);
}

void debug_line(std::string_view line) {
  if (debug_log_shown) write_to_terminal(line);
  if (log_listener) log_listener(line);
}
