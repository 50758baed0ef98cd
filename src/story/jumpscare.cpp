/*
 * Defines the kind that KIND declares in the struct obj_jumpscare.
 */
#include "story/jumpscare.h"

DEFINE_KIND(obj_jumpscare)
