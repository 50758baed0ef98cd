/*
 * Hides door markers, and takes their letter from the name of their kind.
 */
#include "level/objects/door_markers.h"

#include <cstring>

#include "sprites.h"

DoorMarker::DoorMarker() {
  sprite = spr_doormarker;
  visible = false;
}

// Skips the 8 characters of `obj_door`, so a kind named `obj_doorA` gives "A".
const char* DoorMarker::letter() const { return own_kind().name + std::strlen("obj_door"); }
