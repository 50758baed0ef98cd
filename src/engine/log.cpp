/*
 * Writes lines to stderr and hands them to the registered listeners. Repeated faults and hidden
 * traces are held back from the terminal only.
 */
#include "engine/log.h"

#include <cstdio>
#include <set>
#include <string>

static LogListener log_listener = nullptr, fault_listener = nullptr;
void set_log_listener(LogListener listener) { log_listener = listener; }
void set_fault_listener(LogListener listener) { fault_listener = listener; }

static bool traces_shown = false;
void show_traces(bool shown) { traces_shown = shown; }

static void write_to_terminal(std::string_view line) {
  // The view need not end in a zero byte, so its size is passed as the precision, an int for
  // printf.
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

void log_fault(std::string_view line) {
  static std::set<std::string> shown;
  const bool is_new = shown.emplace(line).second;
  if (is_new) write_to_terminal(line);
  for (const LogListener listener : {log_listener, fault_listener})
    if (listener) listener(line);
}

void log_trace(std::string_view line) {
  if (traces_shown) write_to_terminal(line);
  if (log_listener) log_listener(line);
}
