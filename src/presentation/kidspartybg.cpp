/*
 * Defines the kind obj_kidspartybg, which adds no behaviour of its own.
 */
#include "presentation/kidspartybg.h"

DEFINE_KIND(obj_kidspartybg)
