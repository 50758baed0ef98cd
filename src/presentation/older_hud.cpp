/*
 * Holds the kind definitions for the two persistent instances of the header.
 */
#include "presentation/older_hud.h"

DEFINE_KIND(obj_oldhud)
DEFINE_KIND(obj_oldhuddraw)
