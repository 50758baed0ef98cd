/*
 * Defines the kind of the haystack, whose state stands in its header.
 */
#include "level/objects/haystack.h"

DEFINE_KIND(obj_haystack)
