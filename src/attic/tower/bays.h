#pragma once
// Halls are rooms that are laid out from a table (hall.h). On a hall's gallery each thing has a bay: the space, and the
// other things, that its kind needs to work. All measures are in cells.

#include <vector>

#include "engine/room.h"

// Another thing in a bay
struct BayPart {
  Kind* kind;
  double column = 0;  // its middle, from the bay's left
  double up = 0;      // its feet, above the bay's floor
  int wide = 0;       // how far it is stretched; 0: as it is
  std::vector<PlacedField> fields = {};
};

struct Bay {
  const Kind* kind;
  int columns = 0;        // its width; 0: that of the thing, and a cell on either side
  double up = 0;          // the thing's feet, above the bay's floor
  int wide = 0;           // how far the thing is stretched; 0: as it is
  bool on_floor = false;  // the thing needs no bay: it stands on the hall's floor, among the doors
  std::vector<BayPart> with = {};
};

const Bay& bay_of(const Kind& kind);
