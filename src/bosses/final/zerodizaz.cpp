#include "bosses/final/zerodizaz.h"

DEFINE_KIND(obj_zerodizazboss)
