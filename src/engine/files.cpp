#include "engine/files.h"

#include <cstdio>

static void (*listener)(std::string_view) = nullptr;

void log_line(std::string_view line) {
  std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
  if (listener) listener(line);
}
void set_log_listener(void (*new_listener)(std::string_view)) { listener = new_listener; }
