#pragma once

#include "rooms/terrain.h"

// A hall of so many cells, in which the player begins at the left end
inline TerrainText long_hall(int length) {
  const std::string air(length, '.'), ground(length, '#');
  return {air, air, air, "P" + air.substr(1), ground};
}
