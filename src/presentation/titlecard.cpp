/*
 * Defines the kind obj_titlecard, which the header declares without state.
 */
#include "presentation/titlecard.h"

DEFINE_KIND(obj_titlecard)
