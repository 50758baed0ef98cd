#include "bosses/final/thunderdark.h"

DEFINE_KIND(obj_zerodizaz_thunderdark)
