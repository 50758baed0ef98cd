/*
 * Defines the kinds of four level objects, without any behaviour.
 */
#include "level/objects/gimmicks.h"

DEFINE_KIND(obj_toppinwarrior)
DEFINE_KIND(obj_trapghost)
DEFINE_KIND(obj_crosspriest_cross)
DEFINE_KIND(obj_deliverytimer)
