#include "level/objects/rides.h"

DEFINE_KIND(obj_stopsign)
DEFINE_KIND(obj_spaceshuttlestop)
