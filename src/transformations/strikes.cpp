/*
 * Defines the kind of the projectile that the header declares.
 */
#include "transformations/strikes.h"

DEFINE_KIND(obj_firemouth_projectile)
