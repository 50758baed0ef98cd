#include "enemies/roster/weenie.h"

DEFINE_KIND(obj_weenie)
