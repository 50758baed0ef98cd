#pragma once
// Where one arrives: the letter of a door, hallway or box is that of the marker that it touches, and
// who comes in by that letter stands beside it. A marker fills the cell above the floor.

#include "engine/world.h"

struct DoorMarker : Instance {
  KIND(DoorMarker, Instance)
  DoorMarker();
  const char* letter() const;  // "A"
};

struct obj_doorA : DoorMarker { KIND(obj_doorA, DoorMarker) };
struct obj_doorB : DoorMarker { KIND(obj_doorB, DoorMarker) };
struct obj_doorC : DoorMarker { KIND(obj_doorC, DoorMarker) };
struct obj_doorD : DoorMarker { KIND(obj_doorD, DoorMarker) };
struct obj_doorE : DoorMarker { KIND(obj_doorE, DoorMarker) };
struct obj_doorF : DoorMarker { KIND(obj_doorF, DoorMarker) };
struct obj_doorG : DoorMarker { KIND(obj_doorG, DoorMarker) };
struct obj_doorLE : DoorMarker { KIND(obj_doorLE, DoorMarker) };
