/*
 * Defines a kind that adds no behaviour of its own to `Instance`.
 */
#include "frame/softlock.h"

DEFINE_KIND(obj_softlockcrash)
