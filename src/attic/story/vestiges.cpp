/*
 * Defines the kinds whose instances the room_start of their shared parent removes.
 */
#include "attic/story/vestiges.h"

DEFINE_KIND(Vestige)
DEFINE_KIND(obj_secretfound)
DEFINE_KIND(obj_costumerdoor)
DEFINE_KIND(obj_costumer)
DEFINE_KIND(obj_portalentrance)
DEFINE_KIND(obj_portalend)
DEFINE_KIND(obj_Hranksign)
DEFINE_KIND(obj_timeattack)
DEFINE_KIND(obj_vigidelete)
