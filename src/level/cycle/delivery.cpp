/*
 * Defines the kinds obj_costumerdoor and obj_costumer, which have no behaviour of their own.
 */
#include "level/cycle/delivery.h"

DEFINE_KIND(obj_costumerdoor)
DEFINE_KIND(obj_costumer)
