#pragma once

#include "enemies/monsters/monsters.h"
#include "enemies/monsters/sentries.h"

// Leaves one kind of monster in the practice room "monsters", and nobody who could wake it.
inline void keep_only(const Kind& kind) {
  for (auto& monster : all<obj_monster>())
    if (&monster.own_kind() != &kind) remove(monster);
  for (auto& sentry : all<Sentry>()) remove(sentry);
}
