#include "engine/ini.h"

#include <algorithm>

#include "tests/fuzz/target.h"

// The input is a section, a key and a value, each closed by a byte of 1, and then the document in which they are set.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::string_view rest(data, size);
  const auto take = [&rest] {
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
  const std::string_view expected = key.empty() ? "missing" : value;  // nothing can be set without a key
  demand(again.text(section, key, "missing") == expected, "a value that was set is there");
  const bool was_set = section == "Game" && key == "percent";
  demand(was_set || again.number("Game", "percent", -1) == before, "other values stay the same");
  again.erase(section, key);
  demand(!again.has(section, key), "an erased value is gone");
  return 0;
}
