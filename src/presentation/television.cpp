/*
 * Defines the kind obj_tv, whose state the header declares.
 */
#include "presentation/television.h"

DEFINE_KIND(obj_tv)
