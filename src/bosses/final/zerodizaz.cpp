/*
 * Defines the kinds of two types that add no behaviour here.
 */
#include "bosses/final/zerodizaz.h"

DEFINE_KIND(obj_zerodizazboss_p3intro)
DEFINE_KIND(obj_vavevargrabbable)
