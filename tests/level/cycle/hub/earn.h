#pragma once

#include "frame/progress.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/hub/money.h"

// Writes so many dollars into the save, as freed toppins of one level after the other.
inline void earn(int dollars) {
  constexpr int toppins_a_level = 5;  // with the keys "entrance1" to "entrance5" in the first one
  for (int i = 0; i < dollars / dollars_a_toppin; ++i)
    savesystem().ini_str.set("Toppin", concat(tower_levels[i / toppins_a_level], i % toppins_a_level + 1), 1);
}
