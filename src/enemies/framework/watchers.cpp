/*
 * Gives the watchers' cone its kind; the header holds the rest.
 */
#include "enemies/framework/watchers.h"

DEFINE_KIND(obj_patrolcone)
