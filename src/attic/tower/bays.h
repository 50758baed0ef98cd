#pragma once
// What a thing needs around it to work, by its kind.

#include <vector>

#include "engine/room.h"

struct BayPart {
  Kind* kind;
  double column = 0, up = 0;  // of its middle, from the bay's left; of its feet, above the floor. All in cells
  int wide = 0;               // stretched over so many
  std::vector<PlacedField> fields = {};
};

struct Bay {
  const Kind* kind;
  int columns = 0;         // 0: as many as it is wide, and one on either side
  double up = 0;           // above the bay's floor
  int wide = 0;            // it is stretched over so many cells
  bool on_floor = false;   // it stands below, among the doors
  std::vector<BayPart> with = {};
};
const Bay& bay_of(const Kind& kind);
