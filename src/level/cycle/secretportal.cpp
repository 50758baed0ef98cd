/*
 * Supplies the definition that belongs to the portal's KIND declaration.
 */
#include "level/cycle/secretportal.h"

DEFINE_KIND(obj_secretportal)
