#include "enemies/roster/flyers/potato.h"

DEFINE_KIND(obj_electricpotato)
