#pragma once
// Things that the chef can break only with a form or a tool, and the things that give it to him.

#include <string_view>
#include <vector>

#include "engine/world.h"

struct Lock {
  const Kind* kind;
  std::vector<const Kind*> givers;  // one of them is enough
  bool for_a_while = false;         // it shuts again, so the giver has to be in the same room
};
const Lock* lock_of(const Kind& kind);  // nullptr: no lock, as the chef breaks it without help

// The player can begin a room of the secret world in a form, such as "firemouth". Returns the thing that gives this
// form elsewhere; nullptr: the form opens no lock.
const Kind* giver_of_form(std::string_view form);
