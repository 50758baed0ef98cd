#include "states.h"

namespace states {

struct Row {
  std::string_view name;
  int number;
};
#define S(name, number) {#name, number},
static constexpr Row table[] = {ALL_STATES(S, S)};
#undef S

// Removes the underscore of `throw_` and `float_`, which they have only because C++ reserves the plain words.
static std::string_view shown(std::string_view name) { return name.substr(0, name.find_last_not_of('_') + 1); }

std::string name(int state) {
  for (const Row& row : table)
    if (row.number == state) return std::string(shown(row.name));
  return std::to_string(state);
}

int named(std::string_view name) {
  for (const Row& row : table)
    if (shown(row.name) == name) return row.number;
  return -1;
}

}  // namespace states
