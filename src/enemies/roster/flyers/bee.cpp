#include "enemies/roster/flyers/bee.h"

DEFINE_KIND(obj_bee)
