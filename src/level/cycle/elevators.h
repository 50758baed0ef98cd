#pragma once
// From floor to floor. Both stand like doors: the floor lies 96 below the upper left corner.

#include "level/objects/doors.h"

// Up to the next floor. The key of this floor's boss opens it.
struct obj_doornexthub : Passage {
  KIND(obj_doornexthub, Passage)
  FIELDS(targetRoom2, save)
  Room targetRoom2;              // every ride but the first
  std::string save = "w1radav";  // the section of its floor

  obj_doornexthub();
};

// To any open floor, for who has switched that on. Riders come out at the marker obj_doorLE.
struct obj_hubelevator : Instance {
  KIND(obj_hubelevator, Instance)

  obj_hubelevator();
};
