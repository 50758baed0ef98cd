#include <cstdio>

#include "engine/files.h"

static void demand(bool holds, const char* what) {
  if (holds) return;
  std::fprintf(stderr, "broken: %s\n", what);
  __builtin_trap();
}

// Splits the input into a document and a key that is set in it.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::string_view rest(data, size);
  auto take = [&rest] {
    const std::string_view part = rest.substr(0, rest.find('\x01'));
    rest.remove_prefix(std::min(rest.size(), part.size() + 1));
    return part;
  };
  const std::string_view section = take(), key = take(), value = take();

  Ini ini(rest);
  Ini again(ini.text());
  demand(again.text() == ini.text(), "a document reads back as it was written");

  const double before = ini.number("Game", "percent", -1);
  ini.set(section, key, value);
  again = Ini(ini.text());
  demand(again.text(section, key, "missing") == (key.empty() ? "missing" : value), "a value that was set is there");
  const bool was_set = section == "Game" && key == "percent";
  demand(was_set || again.number("Game", "percent", -1) == before, "other values stay the same");
  again.erase(section, key);
  demand(!again.has(section, key), "an erased value is gone");
  return 0;
}
