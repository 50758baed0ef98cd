#include "engine/files.h"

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
  if (again.text() != ini.text()) __builtin_trap();

  const double before = ini.number("Game", "percent", -1);
  ini.set(section, key, value);
  again = Ini(ini.text());
  if (again.text(section, key, "missing") != (key.empty() ? "missing" : value)) __builtin_trap();
  if ((section != "Game" || key != "percent") && again.number("Game", "percent", -1) != before) __builtin_trap();
  again.erase(section, key);
  if (again.has(section, key)) __builtin_trap();
  return 0;
}
