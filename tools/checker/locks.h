#pragma once
// What the chef cannot break as he is, and who gives him what it takes.

#include <vector>

#include "engine/world.h"

struct Lock {
  const Kind* kind;
  std::vector<const Kind*> givers;  // any of them will do; none: it gives way to him as he is
  bool for_a_while = false;         // it shuts again, so its giver has to be in the same room
};
const Lock* lock_of(const Kind& kind);  // none: it is no such thing

// Whose gift the start of a secret room stands for in the secret world: "firemouth"
const Kind* giver_of_form(std::string_view form);
