#include "states.h"

namespace states {

#define S(name, number) {#name, number},
static constexpr std::pair<std::string_view, int> table[] = {ALL_STATES(S, S)};
#undef S

// Removes the underscore of `throw_` and `float_`, which they have only because C++ reserves the plain words.
static std::string_view shown(std::string_view name) { return name.substr(0, name.find_last_not_of('_') + 1); }

std::string name(int state) {
  for (const auto& [name, number] : table)
    if (number == state) return std::string(shown(name));
  return std::to_string(state);
}

int named(std::string_view wanted) {
  for (const auto& [name, number] : table)
    if (shown(name) == wanted) return number;
  return -1;
}

}  // namespace states
