/*
 * Defines two kinds that add no members of their own.
 */
#include "level/cycle/chasers.h"

DEFINE_KIND(obj_skorvexe)
DEFINE_KIND(obj_ghostfollow)
