#include "engine/log.h"

#include <cstdio>
#include <set>
#include <string>

static void (*listener)(std::string_view) = nullptr;
static bool hears_faults_only = false, debug_log_shown = false;

static void write_to_terminal(std::string_view line) {
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

void log_line(std::string_view fault) {
  static std::set<std::string> said;
  const bool is_new = said.emplace(fault).second;
  if (is_new) write_to_terminal(fault);
  if (listener) listener(fault);
}
void debug_line(std::string_view line) {
  if (debug_log_shown) write_to_terminal(line);
  if (listener && !hears_faults_only) listener(line);
}
void show_debug_log(bool shown) { debug_log_shown = shown; }
void set_log_listener(void (*new_listener)(std::string_view), bool faults_only) {
  listener = new_listener;
  hears_faults_only = faults_only;
}
