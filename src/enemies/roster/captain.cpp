#include "enemies/roster/captain.h"

DEFINE_KIND(obj_frontcanongoblin)
