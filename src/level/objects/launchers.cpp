#include "level/objects/launchers.h"

DEFINE_KIND(obj_dashpad)
DEFINE_KIND(obj_pinballlauncher)
