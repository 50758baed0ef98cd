/*
 * Defines the kinds of the captain and of his trigger.
 */
#include "enemies/roster/captain.h"

DEFINE_KIND(obj_frontcanongoblin)
DEFINE_KIND(obj_frontcanongoblin_trigger)
