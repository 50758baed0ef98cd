#pragma once
// Pieces of a level that work together, as a button and its gate, have the same `trigger` number.

#include <string>

#include "engine/world.h"

template <class Partner>
bool has_partner(int trigger) {
  for (const auto& one : all<Partner>())
    if (one.trigger == trigger) return true;
  return false;
}

// The text for `complaint` if a piece lacks its partner, else an empty one.
template <class Partner>
std::string missing_partner(int trigger) {
  if (has_partner<Partner>(trigger)) return {};
  return std::string("has no ") + Partner::kind.name + " with trigger " + std::to_string(trigger);
}
