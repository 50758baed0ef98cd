/*
 * Defines the kinds of the pumpkin and of its effect.
 */
#include "level/cycle/pumpkin.h"

DEFINE_KIND(obj_pumpkin)
DEFINE_KIND(obj_pumpkineffect)
