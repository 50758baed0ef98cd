/*
 * Defines the kind that the header declares for the money counter.
 */
#include "level/cycle/pigtotal.h"

DEFINE_KIND(obj_pigtotal)
