#pragma once
// Markers name the entrances of a room by letters. A door, hallway or pizza box has the letter of the marker that it
// touches, and a player who is sent to a letter arrives beside its marker. A marker fills the cell above the floor.

#include "engine/world.h"

struct DoorMarker : Instance {
  KIND(DoorMarker, Instance)
  DoorMarker();
  const char* letter() const;  // "A" for obj_doorA
};

struct obj_doorA : DoorMarker { KIND(obj_doorA, DoorMarker) };
struct obj_doorB : DoorMarker { KIND(obj_doorB, DoorMarker) };
struct obj_doorC : DoorMarker { KIND(obj_doorC, DoorMarker) };
struct obj_doorD : DoorMarker { KIND(obj_doorD, DoorMarker) };
struct obj_doorE : DoorMarker { KIND(obj_doorE, DoorMarker) };
struct obj_doorF : DoorMarker { KIND(obj_doorF, DoorMarker) };
struct obj_doorG : DoorMarker { KIND(obj_doorG, DoorMarker) };
struct obj_doorLE : DoorMarker { KIND(obj_doorLE, DoorMarker) };  // an elevator arrives here; no door has this letter
inline constexpr const char* letter_of_elevators = "LE";
