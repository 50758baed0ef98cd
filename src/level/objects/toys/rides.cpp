/*
 * Defines the kinds of the two stops and two taxis.
 */
#include "level/objects/toys/rides.h"

DEFINE_KIND(obj_stopsign)
DEFINE_KIND(obj_spaceshuttlestop)
DEFINE_KIND(obj_taxi)
DEFINE_KIND(obj_taxidud)
