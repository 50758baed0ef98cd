#pragma once

#include "enemies/monsters/monsters.h"
#include "enemies/monsters/sentries.h"
#include "tests/level/objects/visit.h"

// The practice room "monsters" with one of its four monsters, and nobody who could wake it.
template <class Monster>
struct AloneWith : Visit {
  Monster& monster;
  AloneWith() : Visit("monsters"), monster(left_alone()) {}

 private:
  Monster& left_alone() {
    for (auto& other : all<obj_monster>())
      if (!other.is_exactly<Monster>()) remove(other);
    for (auto& sentry : all<Sentry>()) remove(sentry);
    return find<Monster>();
  }
};
