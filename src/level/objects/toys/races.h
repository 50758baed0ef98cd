/*
 * Declares three kinds without behaviour of their own: two things and a solid.
 */
#pragma once
// The race against a horse.

#include "frame/solids.h"
#include "frame/thing.h"

struct obj_racestart : Thing {
  KIND(obj_racestart, Thing)
};
struct obj_horsey : Thing {
  KIND(obj_horsey, Thing)
};
struct obj_horseyblock : obj_solid {
  KIND(obj_horseyblock, obj_solid)
};
