/*
 * Sets up the hidden entrance markers.
 */
#include "level/objects/passages/door_markers.h"

#include <cstring>

#include "sprites.h"

DEFINE_KIND(DoorMarker)
DEFINE_KIND(obj_doorA)
DEFINE_KIND(obj_doorB)
DEFINE_KIND(obj_doorC)
DEFINE_KIND(obj_doorD)
DEFINE_KIND(obj_doorE)
DEFINE_KIND(obj_doorF)
DEFINE_KIND(obj_doorG)
DEFINE_KIND(obj_doorLE)

DoorMarker::DoorMarker() {
  sprite = spr_doormarker;
  visible = false;
}

// Skips the 8 characters of "obj_door", so a marker's kind must keep that prefix: obj_doorLE gives
// "LE".
const char* DoorMarker::letter() const { return own_kind().name + std::strlen("obj_door"); }
