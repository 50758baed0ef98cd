/*
 * Holds the kind definition of the timed gate, and no behaviour.
 */
#include "level/objects/timedgate.h"

DEFINE_KIND(obj_timedgate)
