#include "enemies/roster/fighters/thugs.h"

DEFINE_KIND(obj_thug_red)
