/*
 * Defines two ways between floors, both at depth 103, and holds obj_doornexthub's picture still.
 */
#include "level/cycle/elevators.h"

#include "sprites.h"

DEFINE_KIND(obj_doornexthub)
DEFINE_KIND(obj_hubelevator)

obj_doornexthub::obj_doornexthub() { sprite = spr_doornexthub, frame_speed = 0, depth = 103; }
obj_hubelevator::obj_hubelevator() { sprite = spr_hubelevator, depth = 103; }
