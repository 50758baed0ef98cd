#include "enemies/roster/bombs.h"

DEFINE_KIND(obj_pizzagoblinbomb)
DEFINE_KIND(obj_canongoblinbomb)
DEFINE_KIND(obj_canonexplosion)
