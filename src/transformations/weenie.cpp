/*
 * Defines the kind of `obj_weeniemount`, which adds nothing to `Thing`.
 */
#include "transformations/weenie.h"

DEFINE_KIND(obj_weeniemount)
