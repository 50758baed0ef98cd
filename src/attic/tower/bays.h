#pragma once
// The space and the other things that a thing needs around it in a table's room, by its kind.

#include <vector>

#include "engine/room.h"

struct BayPart {
  Kind* kind;
  double column = 0, up = 0;  // in cells: its middle, from the bay's left; its feet, above the floor
  int wide = 0;               // cells over which it is stretched
  std::vector<PlacedField> fields = {};
};

struct Bay {
  const Kind* kind;
  int columns = 0;         // 0: as wide as the thing, and a cell on either side
  double up = 0;           // cells between the bay's floor and the thing
  int wide = 0;            // cells over which the thing is stretched
  bool on_floor = false;   // it stands on the room's floor, among the doors
  std::vector<BayPart> with = {};
};
const Bay& bay_of(const Kind& kind);
