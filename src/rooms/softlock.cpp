/*
 * Defines the kind `obj_softlockcrash` and adds no behaviour here.
 */
#include "rooms/softlock.h"

DEFINE_KIND(obj_softlockcrash)
