#include "level/cycle/gates.h"

DEFINE_KIND(obj_exitgate)
DEFINE_KIND(obj_startgate)
DEFINE_KIND(obj_pigtotal)
