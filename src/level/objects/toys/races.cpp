/*
 * Defines the kinds of the race's start, horse and block.
 */
#include "level/objects/toys/races.h"

DEFINE_KIND(obj_racestart)
DEFINE_KIND(obj_horsey)
DEFINE_KIND(obj_horseyblock)
