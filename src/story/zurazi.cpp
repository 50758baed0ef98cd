/*
 * Defines the kind of obj_zurazi, whose struct adds nothing else.
 */
#include "story/zurazi.h"

DEFINE_KIND(obj_zurazi)
