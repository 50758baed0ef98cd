#pragma once
// Halls are rooms that are laid out from a table (hall.h). Doors and people stand on the floor. On the gallery each
// other thing has a bay: the space, and the things beside it, that its kind needs to work. All measures are in cells.

#include <vector>

#include "engine/room.h"

// Another thing in a bay
struct BayPart {
  Kind* kind;
  double column = 0;  // middle of this thing, from the bay's left
  double up = 0;      // feet of this thing, above the bay's floor
  int wide = 0;       // how far it is stretched; 0: as it is
  std::vector<PlacedField> fields = {};
};

// How much room a kind needs on the gallery, and what stands there with it
struct Bay {
  const Kind* kind;
  int columns = 0;  // width; 0: that of the thing, and a cell on either side
  double up = 0;    // the thing's feet, above the bay's floor
  int wide = 0;     // how far the thing is stretched; 0: as it is
  std::vector<BayPart> with = {};
};

bool stands_on_floor(const Kind& kind);
const Bay& bay_of(const Kind& kind);  // of any other kind
