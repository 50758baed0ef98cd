#include "level/cycle/laps.h"

DEFINE_KIND(obj_lapportal)
DEFINE_KIND(obj_lapportalentrance)
DEFINE_KIND(obj_lap2visual)
DEFINE_KIND(obj_wartimer)
DEFINE_KIND(obj_timeattack)
